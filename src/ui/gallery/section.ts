import type { ComponentType } from 'react'

export interface Piece {
  /** Says when to use the piece. */
  readonly use: string
  readonly Example: ComponentType
}

/** Pieces for the same purpose, by the names under which they are imported. */
export type Section = Readonly<Record<string, Piece>>
