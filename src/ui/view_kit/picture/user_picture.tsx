import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import styles from './user_picture.module.css'

interface Props {
  /** On the host of pictures, or a whole address. */
  path?: string
  /** In pixels, or any length. */
  size: number | string
  /** The radius of its corners. Without one it is round. */
  corner?: number
}

/** A person. The face behind the picture shows while there is none, or when it can't be had. */
export function UserPicture({ path, size, corner }: Props) {
  return (
    <span className={styles.face} style={{ width: size, height: size, borderRadius: corner }}>
      {path && <img src={UrlExt.fillWith(path, url(HttpRequestUrlType.pic))} alt="" loading="lazy" />}
    </span>
  )
}
