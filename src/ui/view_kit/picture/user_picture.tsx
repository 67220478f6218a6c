import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import styles from './user_picture.module.css'

interface Props {
  /** The path on the host for pictures, or a whole address. */
  path?: string
  /** The size in pixels, or as a CSS length. */
  size: number | string
  /** The radius of the corners. Without it the picture is round. */
  corner?: number
}

/** The picture of a person. If there is none or it doesn't load, a simple face is shown. */
export function UserPicture({ path, size, corner }: Props) {
  return (
    <span className={styles.face} style={{ width: size, height: size, borderRadius: corner }}>
      {path && <img src={UrlExt.fillWith(path, url(HttpRequestUrlType.pic))} alt="" loading="lazy" />}
    </span>
  )
}
