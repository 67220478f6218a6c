export const appTokenOf = (address: string): string | undefined =>
  new URL(address).searchParams.get('app_token') ?? undefined

/** Sets the user's token in the address, or removes it if there is none. Everything else in the address stays. */
export function withAppToken(address: string, token?: string): string {
  const [, path = '', query = '', fragment = ''] = /^([^?#]*)\??([^#]*)(.*)$/s.exec(address) ?? []
  const parameters = query.split('&').filter((it) => it && !it.startsWith('app_token='))
  if (token) parameters.push(`app_token=${encodeURIComponent(token)}`)
  return `${path}${parameters.length > 0 ? '?' : ''}${parameters.join('&')}${fragment}`
}
