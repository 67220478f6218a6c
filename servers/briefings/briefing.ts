import type { Names } from '../season/names.ts'

/** The side that an entry is about, as the app numbers it. */
export const Side = { unknown: 0, home: 1, away: 2, neutral: 3 } as const

export interface Entry {
  readonly side: (typeof Side)[keyof typeof Side]
  readonly title: Names
  readonly text: Names
}

export interface MissingPlayer {
  readonly isHome: boolean
  readonly name: Names
  readonly position: Names
  /** What the player is worth to their team. */
  readonly intro: Names
  readonly reason: Names
}

export interface Block {
  readonly id: number
  readonly name: Names
  readonly entries: readonly Entry[]
  readonly missing?: readonly MissingPlayer[]
  /** 1 puts the two sides beside each other, 2 one below the other. The app hides a block without a layout. */
  readonly layout?: 1 | 2
}

export interface Briefing {
  readonly title: Names
  readonly text: Names
  readonly blocks: readonly Block[]
}

/** The number of entries in the blocks that the app shows. */
export const entryCountOf = ({ blocks }: Briefing): number =>
  blocks
    .filter(({ layout }) => layout)
    .reduce((sum, { entries, missing = [] }) => sum + entries.length + missing.length, 0)
