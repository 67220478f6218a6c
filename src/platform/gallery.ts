import { registerPlugin } from '@capacitor/core'
import { base64FromBytes } from '#/platform/base64.ts'
import { definePort } from '#/platform/port.ts'

export interface GalleryResult {
  readonly isSuccess: boolean
  readonly errorMessage?: string
}

/** The phone's picture collection; a browser's downloads. */
export interface GalleryPort {
  save(png: Uint8Array, fileName: string): Promise<GalleryResult>
}

/** The native side belongs to the phone's shell and is not built here. */
interface GalleryPlugin {
  save(options: { png: string; fileName: string }): Promise<GalleryResult>
}

function onPhone(): GalleryPort {
  const plugin = registerPlugin<GalleryPlugin>('Gallery')
  return { save: (png, fileName) => plugin.save({ png: base64FromBytes(png), fileName }) }
}

const inBrowser = (): GalleryPort => ({
  async save(png, fileName) {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob([new Uint8Array(png)], { type: 'image/png' }))
    link.download = fileName
    link.click()
    // The download reads the picture after the click.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
    return { isSuccess: true }
  },
})

export const gallery = definePort<GalleryPort>({ name: 'gallery', phone: onPhone, browser: inBrowser })
