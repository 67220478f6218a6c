/** Leaves out what can't be converted: one match of a kind that this version doesn't know must not hide the others. */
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
