const defaultChannel = 'kairon'

export interface UpdatePackage {
  readonly url: string
  readonly fileName: string
}

/**
 * The package of an app store lies in a folder of its own beside the general package. Returns undefined if the address
 * names no file.
 */
export function toUpdatePackage(website: string, channel: string): UpdatePackage | undefined {
  if (!/^https?:/i.test(website) || !URL.canParse(website)) return undefined
  const address = new URL(website)
  const folders = address.pathname.split('/')
  const fileName = folders.pop()
  if (!fileName) return undefined
  const shop = channel.replaceAll('market', '')
  if (shop && shop !== defaultChannel) folders.push(shop)
  address.pathname = [...folders, fileName].join('/')
  return { url: address.href, fileName }
}
