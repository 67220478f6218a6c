import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri, UrlExt } from '#/core/http/server_url.ts'

interface Props {
  /** Among the badges of football teams, or a whole address. */
  flag?: string
  /** In pixels. */
  size: number
}

/** A team's badge. Without one its place stays empty. */
export function TeamLogo({ flag, size }: Props) {
  const box = { flex: 'none', width: size, height: size }
  if (!flag) return <span style={box} />
  const address = UrlExt.fillWith(flag, getMarkUri(HttpRequestUrlType.info, '/image/team'))
  // The badge of another row must not show until this one has come.
  return <img key={address} src={address} alt="" style={{ ...box, objectFit: 'contain' }} />
}
