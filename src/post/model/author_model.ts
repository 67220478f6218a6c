/** The author of a post or of a comment. */
export interface AuthorModel {
  readonly userId: number
  readonly userName: string
  /** A path on the picture server, or a whole address. */
  readonly userPhoto?: string
  /** Whether the current user follows the author. */
  isFollowed: boolean
}
