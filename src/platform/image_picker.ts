import { definePort } from '#/platform/port.ts'

export interface CropTexts {
  readonly cancel: string
  readonly done: string
}

/** Lets the user choose a picture. To show the file, use `URL.createObjectURL`, and release that address afterwards. */
export interface ImagePickerPort {
  /** Gives nothing if the user cancels. */
  pick(source: 'gallery' | 'camera'): Promise<File | undefined>
  /** Lets the user choose a part of the picture. Gives nothing if they cancel. */
  crop(image: File, texts: CropTexts): Promise<File | undefined>
}

/** For a file field, a phone opens its own gallery or camera. So the same code works on phones and in browsers. */
const byFileField = (): ImagePickerPort => ({
  pick: (source) =>
    new Promise((resolve) => {
      const field = document.createElement('input')
      field.type = 'file'
      field.accept = 'image/*'
      if (source === 'camera') field.capture = 'environment'
      field.onchange = () => resolve(field.files?.[0])
      field.oncancel = () => resolve(undefined)
      field.click()
    }),
  crop: async (image, texts) => (await import('#/platform/browser/cropper.ts')).crop(image, texts),
})

export const imagePicker = definePort<ImagePickerPort>({
  name: 'imagePicker',
  phone: byFileField,
  browser: byFileField,
})
