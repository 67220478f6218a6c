import type { Post } from '../posts/post.ts'
import type { MatchPick } from './picks.ts'

/** As the app counts them. */
export const reviewStates = { reviewing: 1, passed: 2, refused: 3 } as const
export type ReviewState = keyof typeof reviewStates

/** What the operators, or the author, did about a promotion; or when it runs. */
export type Promotion =
  'waiting' | 'refused' | 'cancelled' | { readonly from: number; readonly until: number }

export interface Topic extends Post {
  title: string
  content: Post['content']
  readonly boardId: number
  readonly picks: readonly MatchPick[]
  /** In HTML, as the open part. */
  hidden?: Post['content']
  /** Of the hidden part, in coins. */
  price: number
  /** Opens the hidden part of a free topic. */
  readonly opensBy?: 'like' | 'follow'
  /** When it last went to the operators, who pass it after a while unless they have decided otherwise. */
  sentAt: number
  state?: ReviewState
  promotion?: Promotion
  /** Why nobody can comment any more. */
  closedBecause?: string
}
