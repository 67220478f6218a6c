import type { Person } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'

/** An article of the hub; topics of the forum have the same numbers, comments and likes. */
export interface Post {
  readonly id: number
  readonly at: number
  readonly author: Person
  readonly title: string
  /** In HTML; its pictures are on this host. */
  readonly content: (host: string) => string
  /** The name of the board that it belongs to. */
  readonly board: string
  readonly sport?: SportCode
  /** On the picture server. */
  readonly cover?: string
  readonly isPinned?: boolean
  /** Opened in place of the text. */
  readonly route?: string
  /** How many comments the cast writes on it; without it chance decides. */
  readonly commentCount?: number
  /** Others, soon after it came out. */
  readonly firstComments?: readonly Pick<Comment, 'userId' | 'content'>[]
}

export interface Comment {
  readonly id: number
  readonly userId: number
  readonly at: number
  /** In HTML. */
  readonly content: string
  /** Some are still to come. */
  readonly answers: Comment[]
}
