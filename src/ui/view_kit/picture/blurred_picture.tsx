import { useEffect, useRef } from 'react'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import styles from './blurred_picture.module.css'

/** The size of the drawn picture in pixels. */
const side = 12

/**
 * Fills its parent with the blurred colours of a picture. The picture is drawn very small and then enlarged, because a
 * CSS blur of this size makes a phone drop frames.
 */
export function BlurredPicture({ path }: { path: string }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  useEffect(() => {
    const paint = canvas.current!.getContext('2d')!
    const picture = new Image()
    picture.onload = () => {
      paint.imageSmoothingQuality = 'high'
      paint.drawImage(picture, 0, 0, side, side)
    }
    picture.src = UrlExt.fillWith(path, url(HttpRequestUrlType.pic))
    return () => {
      picture.onload = null
      paint.clearRect(0, 0, side, side)
    }
  }, [path])
  return <canvas ref={canvas} className={styles.picture} width={side} height={side} aria-hidden />
}
