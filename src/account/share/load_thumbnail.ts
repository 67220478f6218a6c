import { http } from '#/platform/http.ts'

/** WeChat refuses thumbnails of more than 32 KB, and no picture of this size comes near. */
const LONGEST_SIDE = 150
const LIMIT_MS = 5000

/** A small JPEG of the picture; nothing when it can't be had in time. */
export async function loadThumbnail(url: string): Promise<Uint8Array | undefined> {
  try {
    const { body } = await http.send({
      method: 'GET',
      url,
      headers: {},
      connectTimeoutMs: LIMIT_MS,
      readTimeoutMs: LIMIT_MS,
      signal: AbortSignal.timeout(LIMIT_MS),
    })
    const picture = await createImageBitmap(new Blob([body]))
    const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height))
    const canvas = new OffscreenCanvas(Math.ceil(picture.width * scale), Math.ceil(picture.height * scale))
    const context = canvas.getContext('2d')!
    // JPEG has no transparency and would show black.
    context.fillStyle = 'white'
    context.fillRect(0, 0, canvas.width, canvas.height)
    context.drawImage(picture, 0, 0, canvas.width, canvas.height)
    const jpeg = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
    return new Uint8Array(await jpeg.arrayBuffer())
  } catch {
    return undefined
  }
}
