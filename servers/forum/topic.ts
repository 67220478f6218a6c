import type { Post } from '../posts/post.ts'
import type { MatchPick } from './picks.ts'

/** The states of review, with the app's numbers for them. */
export const reviewStates = {
  reviewing: { value: 1, text: '审核中' },
  passed: { value: 2, text: '已通过' },
  refused: { value: 3, text: '未通过' },
} as const
export type ReviewState = keyof typeof reviewStates

/** When a promotion runs; or that it waits, or that the operators refused it or the author cancelled it. */
export type Promotion =
  'waiting' | 'refused' | 'cancelled' | { readonly from: number; readonly until: number }

export interface Topic extends Post {
  title: string
  content: Post['content']
  readonly boardId: number
  readonly picks: readonly MatchPick[]
  /**
   * The hidden part of the text, in HTML like the rest. It stays hidden for good if the topic has neither a price nor a
   * condition.
   */
  hidden?: Post['content']
  /** The price of the hidden part in coins. */
  price: number
  /** What a reader has to do to open the hidden part of a free topic. */
  readonly opensBy?: 'like' | 'follow'
  /** When the topic last went to the operators for review. It passes after a while unless they decide otherwise. */
  sentAt: number
  state?: ReviewState
  promotion?: Promotion
  /** The reason why nobody can comment any more. */
  closedBecause?: string
}
