/** Each of the items once, with how often it is there, in the order of its first place. */
export function counted<T>(items: readonly T[]): [item: T, count: number][] {
  const counts = new Map<T, number>()
  for (const item of items) counts.set(item, (counts.get(item) ?? 0) + 1)
  return [...counts]
}
