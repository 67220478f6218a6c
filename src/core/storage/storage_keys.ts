const bare = 'compatible_'

/**
 * The stored keys of one area: "Config.openControl" for the key text "openControl" of the area Config. A key text that
 * begins with "compatible_" is stored by the rest of it alone.
 */
export function storageKeys<K extends string>(
  area: string,
  keyTexts: Readonly<Record<K, string>>,
): Readonly<Record<K, string>> {
  const keys = Object.entries<string>(keyTexts).map(([name, text]) => [
    name,
    text.startsWith(bare) ? text.slice(bare.length) : `${area}.${text}`,
  ])
  return Object.fromEntries(keys)
}
