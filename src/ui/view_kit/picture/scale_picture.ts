/** The picture as a JPEG, made smaller where a side is longer than that. Throws for a file that is no picture. */
export async function scalePicture(picture: Blob, longestSide: number): Promise<Blob> {
  const bitmap = await createImageBitmap(picture)
  const scale = Math.min(1, longestSide / Math.max(bitmap.width, bitmap.height))
  const canvas = new OffscreenCanvas(Math.ceil(bitmap.width * scale), Math.ceil(bitmap.height * scale))
  const context = canvas.getContext('2d')!
  // JPEG has no transparency and would show black.
  context.fillStyle = 'white'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  bitmap.close()
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })
}

/** A photo of 12 MB then travels as less than one. */
const longestSideSent = 1600

/** A picture from the phone's gallery, made small enough to be sent. Throws for a file that is no picture. */
export async function toSentPicture(file: File): Promise<File> {
  const scaled = await scalePicture(file, longestSideSent)
  return new File([scaled], `${file.name.replace(/\.\w+$/, '')}.jpg`, { type: scaled.type })
}
