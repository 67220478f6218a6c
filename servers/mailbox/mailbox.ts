import type { Person } from '../cast.ts'
import type { Clock } from '../clock.ts'
import { notices, type Sender } from './senders.ts'

export interface Letter {
  readonly title?: string
  readonly text: string
  /** On the picture server. */
  readonly picture?: string
  /** A place in the app, or a path of these servers: "/api/vip". */
  readonly address?: string
  /** Opened outside of the app. */
  readonly isOuter?: boolean
  /** Whose article it is about. */
  readonly writer?: Person
  /** For an answer to what the user wrote. */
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
  /** The newest first. */
  readonly letters: readonly Received[]
  readonly unread: number
  isTop: boolean
  /** Sends no more. */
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
  /** Some are still to come. */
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

/** What a user has been sent. Every number of unread messages comes from `unread`. */
export class Mailbox {
  private readonly clock: Clock
  private readonly kept = new Map<number, KeptChannel>()
  private earlier: (() => readonly EarlierLetter[]) | undefined
  private lastId = 0

  /** The earlier letters get their times when somebody looks: tests set the clock first. */
  constructor(clock: Clock, earlier: () => readonly EarlierLetter[]) {
    this.clock = clock
    this.earlier = earlier
  }

  /** Official senders first, then those that are kept on top, then whoever wrote last. */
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

  /** It may come later. */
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

  /** He stands there again once he writes. */
  delete(channelId: number): void {
    const channel = this.opened().get(channelId)
    if (!channel) return
    channel.clear()
    channel.isDeleted = true
  }

  /** Puts in so many unread messages, and no others. */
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
