/** Who wrote a post or a comment. */
export interface AuthorModel {
  readonly userId: number
  readonly userName: string
  /** On the host of pictures, or a whole address. */
  readonly userPhoto?: string
  /** By the user. */
  isFollowed: boolean
}
