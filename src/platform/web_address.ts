/** Parses an address. Gives nothing unless it begins with "http" or "https", which is all that a web view may open. */
export function webAddress(url: string, base?: string): URL | undefined {
  const address = URL.canParse(url, base) ? new URL(url, base) : undefined
  return address && /^https?:$/.test(address.protocol) ? address : undefined
}
