import { http } from '#/platform/http.ts'
import { scalePicture } from '#/ui/view_kit/picture/scale_picture.ts'

/** In pixels. WeChat refuses thumbnails of more than 32 KB, and a picture of this size is always much smaller. */
const longestSide = 150
const longestLoadMs = 5000

/** A small JPEG of the picture. Undefined if it can't be loaded in time. */
export async function loadThumbnail(url: string): Promise<Uint8Array | undefined> {
  try {
    const { body } = await http.send({
      method: 'GET',
      url,
      headers: {},
      connectTimeoutMs: longestLoadMs,
      readTimeoutMs: longestLoadMs,
      signal: AbortSignal.timeout(longestLoadMs),
    })
    const jpeg = await scalePicture(new Blob([body]), longestSide)
    return new Uint8Array(await jpeg.arrayBuffer())
  } catch {
    return undefined
  }
}
