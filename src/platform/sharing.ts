import { registerPlugin } from '@capacitor/core'
import { base64FromBytes } from '#/platform/base64.ts'
import { definePort } from '#/platform/port.ts'

/** The phone's own share sheet. Ends when the person has chosen or turned away. */
export interface SharingPort {
  shareText(text: string): Promise<void>
  /** A PNG picture. */
  shareImage(image: Uint8Array): Promise<void>
}

/** The native side belongs to the phone's shell and is not built here. */
interface SharingPlugin {
  shareText(options: { text: string }): Promise<void>
  shareImage(options: { png: string }): Promise<void>
}

function onPhone(): SharingPort {
  const plugin = registerPlugin<SharingPlugin>('Sharing')
  return {
    shareText: (text) => plugin.shareText({ text }),
    shareImage: (image) => plugin.shareImage({ png: base64FromBytes(image) }),
  }
}

const sheet = () => import('#/platform/browser/share_sheet.ts')

const inBrowser = (): SharingPort => ({
  shareText: async (text) => (await sheet()).shareText(text),
  shareImage: async (image) => (await sheet()).shareImage(image),
})

export const sharing = definePort<SharingPort>({ name: 'sharing', phone: onPhone, browser: inBrowser })
