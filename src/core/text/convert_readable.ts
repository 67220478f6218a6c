/**
 * Converts a list and leaves out items that can't be converted. One match of a kind that this version of the app
 * doesn't know must not hide the others.
 */
export function convertReadable<From, To>(items: readonly From[], convert: (item: From) => To): To[] {
  const converted: To[] = []
  const errors: unknown[] = []
  for (const item of items) {
    try {
      converted.push(convert(item))
    } catch (error) {
      errors.push(error)
    }
  }
  if (errors.length > 0) console.warn(`${errors.length} of ${items.length} records can't be read:`, errors[0])
  return converted
}
