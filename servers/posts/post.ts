import type { Person } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'

/** An article of the hub or a topic of the forum. Both share one range of numbers, and have comments and likes. */
export interface Post {
  readonly id: number
  readonly at: number
  readonly author: Person
  readonly title: string
  /** The text in HTML. Its pictures are on this host. */
  readonly content: (host: string) => string
  /** The name of the board that the post belongs to. */
  readonly board: string
  readonly sport?: SportCode
  /** The path of a picture on the picture server. */
  readonly cover?: string
  readonly isPinned?: boolean
  /** The page that opens in place of the text. */
  readonly route?: string
  /** How many comments the cast writes. Without it, chance decides. */
  readonly commentCount?: number
  /** Further comments, which come soon after the post. */
  readonly firstComments?: readonly Pick<Comment, 'userId' | 'content'>[]
}

export interface Comment {
  readonly id: number
  readonly userId: number
  readonly at: number
  /** The text in HTML. */
  readonly content: string
  /** The answers to the comment. Some of them come later. */
  readonly answers: Comment[]
}
