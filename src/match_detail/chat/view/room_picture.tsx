import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import styles from './room_picture.module.css'

/** The picture of a chat room. A room without one has an empty circle. */
export function RoomPicture({ icon }: { icon?: string }) {
  return (
    <span className={styles.circle}>
      {icon && <img src={UrlExt.fillWith(icon, url(HttpRequestUrlType.pic))} alt="" />}
    </span>
  )
}
