/** The orders that our servers carry out on a mere GET. */
const ordersByGet = ['account/DoModifyUserName', 'member/OprFollow'] as const
export type OrderByGet = (typeof ordersByGet)[number]

const names = ordersByGet.map((order) => order.replace(/.*\//, '').toLowerCase())

/**
 * Whether opening the address may carry out one of these orders. Servers may ignore case and read "%4f" as a letter, and
 * a page may lead on to an address in its query.
 */
export function isOrderByGet(address: string): boolean {
  const readable = new URL(address).href
    // `decodeURIComponent` would throw at a broken code.
    .replace(/%([\da-f]{2})/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)))
    .toLowerCase()
  return names.some((name) => readable.includes(name))
}
