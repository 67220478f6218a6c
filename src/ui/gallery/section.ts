import type { ComponentType } from 'react'

export interface Piece {
  /** When to take it. */
  readonly use: string
  readonly Example: ComponentType
}

/** Pieces that serve the same purpose, each under the name by which it is imported. */
export type Section = Readonly<Record<string, Piece>>
