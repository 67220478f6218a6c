import type { CropTexts } from '#/platform/image_picker.ts'

export async function crop(image: File, _texts: CropTexts): Promise<File | undefined> {
  return image
}
