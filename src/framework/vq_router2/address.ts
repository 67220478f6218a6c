import { isSecretName } from '#/framework/vq_http/mask.ts'

const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/**
 * The location without its secrets, also those of the addresses that it holds: neither the address bar nor an error on
 * the screen is a place for them.
 */
export function withoutSecrets(location: string): string {
  const shown = location.replace(
    /([?&#])([^?&#=]*)=([^&#]*)/g,
    (_pair, mark: string, name: string, value: string) => {
      if (isSecretName(decode(name))) return mark
      const inner = decode(value)
      const clean = withoutSecrets(inner)
      return `${mark}${name}=${clean === inner ? value : encodeURIComponent(clean)}`
    },
  )
  return shown === location ? location : shown.replace(/([?&#])&+/g, '$1').replace(/[?&#]$/, '')
}
