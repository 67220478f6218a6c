/**
 * Turns a picture into a JPEG. If a side is longer than `longestSide` pixels, the picture is made smaller. Throws if
 * the file isn't a picture.
 */
export async function scalePicture(picture: Blob, longestSide: number): Promise<Blob> {
  const bitmap = await createImageBitmap(picture)
  const scale = Math.min(1, longestSide / Math.max(bitmap.width, bitmap.height))
  const canvas = new OffscreenCanvas(Math.ceil(bitmap.width * scale), Math.ceil(bitmap.height * scale))
  const context = canvas.getContext('2d')!
  // JPEG has no transparency. Transparent parts would become black.
  context.fillStyle = 'white'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  bitmap.close()
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
}

/** In pixels. A photo of 12 MB becomes smaller than 1 MB. */
const longestSideSent = 1600

/** Makes a picture from the phone's gallery small enough to be sent. Throws if the file isn't a picture. */
export async function toSentPicture(file: File): Promise<File> {
  const scaled = await scalePicture(file, longestSideSent)
  return new File([scaled], `${file.name.replace(/\.\w+$/, '')}.jpg`, { type: scaled.type })
}
