import { isSecretName } from '#/framework/vq_http/mask.ts'

const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/**
 * Removes secret parameters, such as the login token, from a location and from addresses inside of it. They must not
 * appear in the address bar or in an error message.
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
