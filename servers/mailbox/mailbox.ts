import type { Person } from '../cast.ts'
import type { Clock } from '../clock.ts'
import { notices, type Sender } from './senders.ts'

export interface Letter {
  readonly title?: string
  readonly text: string
  /** The path of a picture on the picture server. */
  readonly picture?: string
  /** Where the letter leads: a page in the app, or a path of these servers such as "/api/vip". */
  readonly address?: string
  /** The address opens outside of the app. */
  readonly isOuter?: boolean
  /** The author of the article that the letter is about. */
  readonly writer?: Person
  /** For letters about an answer to something that the user wrote. */
  readonly answer?: Answer
}

interface Answer {
  readonly commentId: number
  readonly by: Pick<Person, 'userId'>
  readonly post: { readonly id: number; readonly title: string }
  readonly isToComment: boolean
}

export interface Received extends Letter {
  readonly id: number
  readonly at: number
  isRead: boolean
}

export interface Channel {
  readonly sender: Sender
  /** The letters of the channel, the newest first. */
  readonly letters: readonly Received[]
  readonly unread: number
  isTop: boolean
  /** The sender's further letters don't reach the user. */
  isMuted: boolean
}

export type EarlierLetter = Letter & {
  readonly sender: Sender
  readonly ago: number
  readonly isUnread?: boolean
}

class KeptChannel implements Channel {
  readonly sender: Sender
  isTop = false
  isMuted = false
  isDeleted = false
  /** All letters of the channel. Some of them come later. */
  all: Received[] = []
  private readonly clock: Clock

  constructor(sender: Sender, clock: Clock) {
    this.sender = sender
    this.clock = clock
  }

  get letters(): readonly Received[] {
    return this.all.filter(({ at }) => at <= this.clock.now).sort((a, b) => b.at - a.at || b.id - a.id)
  }

  get unread(): number {
    return this.letters.filter(({ isRead }) => !isRead).length
  }

  clear(): void {
    this.all = this.all.filter(({ at }) => at > this.clock.now)
  }
}

/** The letters that a user has received. Every number of unread messages is counted from `unread`. */
export class Mailbox {
  private readonly clock: Clock
  private readonly kept = new Map<number, KeptChannel>()
  private earlier: (() => readonly EarlierLetter[]) | undefined
  private lastId = 0

  /** The times of the earlier letters count from the first use, since tests set the clock after the start. */
  constructor(clock: Clock, earlier: () => readonly EarlierLetter[]) {
    this.clock = clock
    this.earlier = earlier
  }

  /** Official senders come first, then the channels that the user keeps on top, then those with the latest letters. */
  get channels(): Channel[] {
    const lastOf = ({ letters }: Channel) => letters[0]?.at ?? 0
    return [...this.opened().values()]
      .filter(({ isDeleted, letters }) => !isDeleted || letters.length > 0)
      .sort(
        (a, b) =>
          Number(b.sender.kind === 'official') - Number(a.sender.kind === 'official') ||
          Number(b.isTop) - Number(a.isTop) ||
          lastOf(b) - lastOf(a),
      )
  }

  get unread(): number {
    return this.channels.reduce((sum, channel) => sum + channel.unread, 0)
  }

  find(channelId: number): Channel | undefined {
    return this.opened().get(channelId)
  }

  /** Sends a letter, now or at a later time. */
  send(sender: Sender, letter: Letter, at = this.clock.now): void {
    this.opened()
    this.put(sender, letter, at)
  }

  read(channelId?: number): void {
    for (const { sender, letters } of this.opened().values())
      if (channelId === undefined || sender.channelId === channelId)
        for (const letter of letters) letter.isRead = true
  }

  clear(channelId: number): void {
    this.opened().get(channelId)?.clear()
  }

  /** Removes a sender's channel. It comes back with the sender's next letter. */
  delete(channelId: number): void {
    const channel = this.opened().get(channelId)
    if (!channel) return
    channel.clear()
    channel.isDeleted = true
  }

  /** Makes the user have this many unread messages. */
  fill(count: number): void {
    this.read()
    for (let index = 1; index <= count; index++) this.send(notices, { text: `第${index}条通知` })
  }

  private opened(): ReadonlyMap<number, KeptChannel> {
    const { earlier } = this
    this.earlier = undefined
    for (const { sender, ago, isUnread, ...letter } of earlier?.() ?? [])
      this.put(sender, letter, this.clock.now - ago, !isUnread)
    return this.kept
  }

  private put(sender: Sender, letter: Letter, at: number, isRead = false): void {
    const channel = this.kept.get(sender.channelId) ?? new KeptChannel(sender, this.clock)
    this.kept.set(sender.channelId, channel)
    if (!channel.isMuted) channel.all.push({ ...letter, id: ++this.lastId, at, isRead })
  }
}
