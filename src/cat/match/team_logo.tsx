import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri, UrlExt } from '#/core/http/server_url.ts'

interface Props {
  /** A path in the folder of the football teams' badges, or a whole address. */
  flag?: string
  /** In pixels. */
  size: number
}

/** A team's badge. Without one its place stays empty. */
export function TeamLogo({ flag, size }: Props) {
  const box = { flex: 'none', width: size, height: size }
  if (!flag) return <span style={box} />
  const address = UrlExt.fillWith(flag, getMarkUri(HttpRequestUrlType.info, '/image/team'))
  // Without a `key`, the badge of another team would stay on the screen until this one has loaded.
  return <img key={address} src={address} alt="" style={{ ...box, objectFit: 'contain' }} />
}
