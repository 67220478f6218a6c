/** Each different item once, with how often it occurs, in the order of the first occurrences. */
export function counted<T>(items: readonly T[]): [item: T, count: number][] {
  const counts = new Map<T, number>()
  for (const item of items) counts.set(item, (counts.get(item) ?? 0) + 1)
  return [...counts]
}
