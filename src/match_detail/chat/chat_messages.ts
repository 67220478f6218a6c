import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'

/** A change to a room's messages. Gives whether any message has changed. */
export type MessageEdit = (messages: ChatMessages) => boolean

/** The messages of a room, the newest last. A busy room has thousands, so the list is changed in place. */
export class ChatMessages {
  readonly list: ChatRoomMessageModel[] = []
  private readonly ids = new Set<bigint>()

  /**
   * Adds a message in the order of the ids. The user's own messages come twice: as an answer to the request and through
   * the socket. The answer may arrive before older messages of others.
   */
  add(message: ChatRoomMessageModel): boolean {
    if (this.ids.has(message.id)) return false
    this.ids.add(message.id)
    const before = this.list.findLastIndex(({ id }) => id < message.id)
    this.list.splice(before + 1, 0, message)
    return true
  }

  reject(id: bigint, rejectReason: string): boolean {
    const index = this.ids.has(id) ? this.list.findIndex((it) => it.id === id) : -1
    const message = this.list[index]
    if (!message?.text) return false
    this.list[index] = { ...message, text: { ...message.text, rejectReason } }
    return true
  }

  remove(isRemoved: (message: ChatRoomMessageModel) => boolean): boolean {
    const kept = this.list.filter((message) => !isRemoved(message))
    if (kept.length === this.list.length) return false
    this.replace(kept)
    return true
  }

  /**
   * Takes over the room's latest messages. `known` are those that were there before the request. They stay if they are
   * older than the latest, unless there is a gap between them. They also go if one is missing among the latest, because
   * then moderators have taken messages away, perhaps older ones too. What is both known and among the latest stays as it
   * is, because the server no longer tells why a text was rejected.
   */
  renew(known: readonly ChatRoomMessageModel[], latest: readonly ChatRoomMessageModel[]): void {
    const latestIds = new Set(latest.map(({ id }) => id))
    const first = known.findIndex(({ id }) => id === latest[0]?.id)
    const areAllThere = first >= 0 && known.slice(first).every(({ id }) => latestIds.has(id))
    const older = areAllThere ? known.slice(0, first) : []
    const knownById = new Map(known.map((message) => [message.id, message]))
    this.replace([...older, ...latest.map((message) => knownById.get(message.id) ?? message)])
  }

  private replace(messages: readonly ChatRoomMessageModel[]): void {
    this.list.length = 0
    this.ids.clear()
    for (const message of messages) this.add(message)
  }
}
