import type { Author } from '../cast.ts'
import type { MatchPick } from '../forum/picks.ts'

export const PayType = { free: 1, award: 2, fee: 3, fans: 4 } as const
export type PayType = (typeof PayType)[keyof typeof PayType]

/** A text of one of the experts. */
export interface Article {
  readonly id: number
  readonly at: number
  readonly writer: Author
  readonly title: string
  readonly brief: string
  /** What its author wrote himself; others have the usual paragraphs. */
  readonly text?: string
  readonly payType: PayType
  readonly price: number
  /** Below 0 it is none. */
  readonly discount?: { readonly price: number; readonly name: string }
  /** What the author expects of his match. */
  readonly tip?: MatchPick
}

export const priceOf = ({ price, discount }: Article): number =>
  discount && discount.price >= 0 ? discount.price : price
