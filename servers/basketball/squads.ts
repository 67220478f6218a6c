import type { Names } from '../season/names.ts'

export const squadSize = 12

const positions: readonly Names[] = [
  ['后卫', '後衛', 'G'],
  ['前锋', '前鋒', 'F'],
  ['中锋', '中鋒', 'C'],
]

/** Each five players of a squad are two guards, two forwards and a centre. */
export const positionOf = (place: number): Names => positions[Math.floor((place % 5) / 2)]!
