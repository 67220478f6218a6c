import type { Post } from '../posts/post.ts'
import type { MatchPick } from './picks.ts'

/** With the numbers that the app knows them by. */
export const reviewStates = {
  reviewing: { value: 1, text: '审核中' },
  passed: { value: 2, text: '已通过' },
  refused: { value: 3, text: '未通过' },
} as const
export type ReviewState = keyof typeof reviewStates

/** What the operators, or the author, did about a promotion; or when it runs. */
export type Promotion =
  'waiting' | 'refused' | 'cancelled' | { readonly from: number; readonly until: number }

export interface Topic extends Post {
  title: string
  content: Post['content']
  readonly boardId: number
  readonly picks: readonly MatchPick[]
  /** In HTML, as the open part. Nobody sees it while there is neither a price nor a condition. */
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
