import type { Directory } from '@capacitor/filesystem'
import type { ShareOptions } from '@capacitor/share'
import { base64FromBytes } from '#/platform/base64.ts'
import { Filesystem, Share } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

/** Opens the phone's sheet for sharing. Ends when the user has chosen an app or cancelled. */
export interface SharingPort {
  shareText(text: string): Promise<void>
  /** A PNG picture. */
  shareImage(image: Uint8Array): Promise<void>
}

/** These errors are no failures. The user has cancelled, or has tapped twice and already sees the sheet. */
const noFailure = /Share canceled|sharing is in progress/

async function openSheet(options: ShareOptions): Promise<void> {
  try {
    await Share.share(options)
  } catch (error) {
    if (!noFailure.test(String(error))) throw error
  }
}

const onPhone = (): SharingPort => ({
  shareText: (text) => openSheet({ text }),
  async shareImage(image) {
    const { uri } = await Filesystem.writeFile({
      path: `kairon_${Date.now()}.png`,
      data: base64FromBytes(image),
      directory: 'CACHE' as Directory,
    })
    await openSheet({ files: [uri] })
  },
})

const sheet = () => import('#/platform/browser/share_sheet.ts')

const inBrowser = (): SharingPort => ({
  shareText: async (text) => (await sheet()).shareText(text),
  shareImage: async (image) => (await sheet()).shareImage(image),
})

export const sharing = definePort<SharingPort>({ name: 'sharing', phone: onPhone, browser: inBrowser })
