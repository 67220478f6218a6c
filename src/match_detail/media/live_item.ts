/** A source of a match's live video. */
export interface LiveItem {
  readonly name: string
  readonly url: string
  readonly order: number
  /** Go with every request of the stream. */
  readonly headers: Readonly<Record<string, string>>
  /** The room whose host shows it. */
  readonly chatRoomId?: string
  /** By which a chosen source is remembered. */
  readonly tag: string
}
