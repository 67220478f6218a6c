import { AppLauncher } from '#/platform/phone/plugins.ts'
import { definePort } from '#/platform/port.ts'

export interface ExternalLinksPort {
  /** Opens the address in the app that is responsible for it. Gives false if the phone has no such app. */
  open(url: string): Promise<boolean>
}

/** The other app needs this long to appear. Until then, the user may tap the link again. */
const appearsAfterMs = 1000

function onPhone(): ExternalLinksPort {
  let opening: { readonly url: string; readonly answer: Promise<boolean> } | undefined
  return {
    open(url) {
      if (opening?.url !== url) {
        const answer = AppLauncher.openUrl({ url }).then((it) => it.completed)
        opening = { url, answer }
        setTimeout(() => (opening = undefined), appearsAfterMs)
      }
      return opening.answer
    },
  }
}

const inBrowser = (): ExternalLinksPort => ({
  async open(url) {
    const tab = /^https?:/.test(url) ? window.open(url, '_blank') : null
    if (!tab) return (await import('#/platform/browser/link_sheet.ts')).offerLink(url)
    tab.opener = null
    return true
  },
})

export const externalLinks = definePort<ExternalLinksPort>({
  name: 'externalLinks',
  phone: onPhone,
  browser: inBrowser,
})

/** Addresses with these schemes could run code in the app or read its data. */
const refusedSchemes = ['javascript:', 'data:', 'file:', 'content:', 'blob:']

/** Opens an address outside the app. Gives false if it isn't a valid address, is refused or can't be opened. */
export async function openExternal(url: string): Promise<boolean> {
  // The local servers send addresses that are relative to the page. In a release, all addresses are absolute.
  const base = import.meta.env.VITE_HOST_OVERRIDE ? globalThis.location?.href : undefined
  if (!URL.canParse(url, base)) return false
  const target = new URL(url, base)
  if (refusedSchemes.includes(target.protocol)) return false
  return externalLinks.open(target.href)
}
