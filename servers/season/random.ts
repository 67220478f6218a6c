/**
 * A number from 0 to 1 that is always the same for the same seeds. So nothing that follows from it needs to be stored.
 * A table asks for a hundred thousand of these numbers, and a list of seeds would be too slow.
 */
export function chance(a: number, b = 0, c = 0, d = 0): number {
  const hash = mixed(mixed(mixed(mixed(0x9e3779b9, a), b), c), d)
  return (hash >>> 0) / 2 ** 32
}

function mixed(hash: number, seed: number): number {
  let next = Math.imul(hash ^ seed, 0x85ebca6b)
  next = Math.imul(next ^ (next >>> 13), 0xc2b2ae35)
  return next ^ (next >>> 16)
}

/** A whole number from `low` to `high`, both included. */
export const between = (low: number, high: number, a: number, b?: number, c?: number, d?: number): number =>
  low + Math.floor(chance(a, b, c, d) * (high - low + 1))

export const pick = <T>(list: readonly T[], a: number, b?: number, c?: number, d?: number): T =>
  list[Math.floor(chance(a, b, c, d) * list.length)]!

/** How often a thing happens, if it happens `mean` times on average. */
export function count(mean: number, a: number, b?: number, c?: number, d?: number): number {
  const at = chance(a, b, c, d)
  let probability = Math.exp(-mean)
  let sum = probability
  let times = 0
  while (at > sum && times < 40) {
    times++
    probability *= mean / times
    sum += probability
  }
  return times
}
