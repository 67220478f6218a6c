import { Capacitor } from '@capacitor/core'
import { base64FromBytes } from '#/platform/base64.ts'
import { App, Media } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface GalleryResult {
  readonly isSuccess: boolean
  readonly errorMessage?: string
}

/** Saves pictures among the photos of a phone, or among the downloads of a browser. */
export interface GalleryPort {
  save(png: Uint8Array, fileName: string): Promise<GalleryResult>
}

/**
 * Creates an album for the app. Android only saves pictures into an album that exists. On iPhones there is no need for
 * one, and the phone would ask the user to let the app read all pictures.
 */
async function albumOfApp(): Promise<string | undefined> {
  if (Capacitor.getPlatform() !== 'android') return undefined
  const { name } = await App.getInfo()
  // Fails if the album is there already.
  await Media.createAlbum({ name }).catch(() => {})
  return `${(await Media.getAlbumsPath()).path}/${name}`
}

const onPhone = (): GalleryPort => ({
  async save(png, fileName) {
    await Media.savePhoto({
      path: `data:image/png;base64,${base64FromBytes(png)}`,
      albumIdentifier: await albumOfApp(),
      // The plugin adds ".png" again.
      fileName: fileName.replace(/\.png$/, ''),
    })
    return { isSuccess: true }
  },
})

const inBrowser = (): GalleryPort => ({
  async save(png, fileName) {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(new Blob([new Uint8Array(png)], { type: 'image/png' }))
    link.download = fileName
    link.click()
    // The browser still reads the picture after the click.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
    return { isSuccess: true }
  },
})

export const gallery = definePort<GalleryPort>({ name: 'gallery', phone: onPhone, browser: inBrowser })
