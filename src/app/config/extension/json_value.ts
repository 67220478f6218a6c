/** Nothing for an absent or empty text. Throws for what is no text. */
export function optionalText(value: unknown): string | undefined {
  if (value != null && typeof value !== 'string') throw new TypeError(`Not a text: ${value}`)
  return value || undefined
}

export function optionalNumber(value: unknown): number | undefined {
  if (value != null && typeof value !== 'number') throw new TypeError(`Not a number: ${value}`)
  return value ?? undefined
}
