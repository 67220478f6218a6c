import type { Author } from '../cast.ts'
import type { MatchPick } from '../forum/picks.ts'

export const PayType = { free: 1, award: 2, fee: 3, fans: 4 } as const
export type PayType = (typeof PayType)[keyof typeof PayType]

/** An article by one of the experts. */
export interface Article {
  readonly id: number
  readonly at: number
  readonly writer: Author
  readonly title: string
  readonly brief: string
  /** The author's own text. An article without one shows the usual paragraphs. */
  readonly text?: string
  readonly payType: PayType
  readonly price: number
  /** A price below 0 means that there is no discount. */
  readonly discount?: { readonly price: number; readonly name: string }
  /** The result that the author expects of a match. */
  readonly tip?: MatchPick
}

export const priceOf = ({ price, discount }: Article): number =>
  discount && discount.price >= 0 ? discount.price : price
