/** A source of a match's live video. */
export interface LiveItem {
  readonly name: string
  readonly url: string
  readonly order: number
  /** These headers must be sent with every request for the stream. */
  readonly headers: Readonly<Record<string, string>>
  /** The chat room of the host who shows the video. */
  readonly chatRoomId?: string
  /** Identifies the source, so that the user's choice can be stored. */
  readonly tag: string
}
