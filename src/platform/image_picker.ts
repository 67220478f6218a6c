import { definePort } from '#/platform/port.ts'

export interface CropTexts {
  readonly cancel: string
  readonly done: string
}

/** Pictures are files: show one through `URL.createObjectURL`, and release that address afterwards. */
export interface ImagePickerPort {
  /** Nothing when the person turns away. */
  pick(source: 'gallery' | 'camera'): Promise<File | undefined>
  /** Lets the person choose a part of the picture. Nothing when they turn away. */
  crop(image: File, texts: CropTexts): Promise<File | undefined>
}

/** The shell answers a page's file field with the phone's own gallery or camera, so both sides are one. */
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
