/** The address, if it is one that a web view can show: one of the web, not of an app, a script or a file. */
export function webAddress(url: string, base?: string): URL | undefined {
  const address = URL.canParse(url, base) ? new URL(url, base) : undefined
  return address && /^https?:$/.test(address.protocol) ? address : undefined
}
