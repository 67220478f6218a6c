import { create, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { WebSocket } from 'ws'
import {
  type LiveRoomMessage,
  LiveRoomMessageSchema,
  type LiveRoomPayload,
  LiveRoomPayloadSchema,
  type LiveRoomMessageSchema as MessageSchema,
} from '#/match_detail/protos/chat_pb.ts'

/** A person in a chat room: a user with an account, or one of the cast. */
export interface Chatter {
  readonly userId: number
  readonly userName: string
  readonly headerPic: string
}

type Content = MessageInitShape<typeof LiveRoomPayloadSchema>['content']
type MessageContent = MessageInitShape<typeof MessageSchema>['content']

/** A room keeps this many messages for visitors who come later. */
const mostKept = 100

interface Visitor {
  user: Chatter | undefined
  /** The visitor receives nothing any more and isn't told so, as on a phone that loses its network in a lift. */
  isCutOff: boolean
}

export class ChatRoom {
  readonly id: string
  messages: readonly LiveRoomMessage[] = []
  private readonly hostId: number | undefined
  private readonly newId: () => bigint
  private readonly visitors = new Map<WebSocket, Visitor>()

  constructor(id: string, hostId: number | undefined, newId: () => bigint) {
    this.id = id
    this.hostId = hostId
    this.newId = newId
  }

  get visitorCount(): number {
    return this.visitors.size
  }

  enter(connection: WebSocket, user: Chatter | undefined): void {
    this.visitors.set(connection, { user: undefined, isCutOff: false })
    connection.on('close', () => this.visitors.delete(connection))
    this.change(connection, user)
    this.publish({ case: 'concurrentUsersEvent', value: { userCount: String(this.visitors.size) } })
  }

  /** A visitor of the room logs in or out. */
  change(connection: WebSocket, user: Chatter | undefined): void {
    const visitor = this.visitors.get(connection)
    if (visitor) visitor.user = user
    if (user) this.join(user)
  }

  /** Breaks all connections without any notice. */
  drop(): void {
    for (const connection of this.visitors.keys()) connection.terminate()
  }

  cutOff(isCutOff: boolean): void {
    for (const visitor of this.visitors.values()) visitor.isCutOff = isCutOff
  }

  publish(content: Content): LiveRoomPayload {
    const payload = create(LiveRoomPayloadSchema, { roomId: this.id, content })
    const frame = toBinary(LiveRoomPayloadSchema, payload)
    for (const [connection, { isCutOff }] of this.visitors) if (!isCutOff) connection.send(frame)
    return payload
  }

  /** Adds a message. Without a sender it comes from the room itself. */
  add(content: MessageContent, at: number, sender?: Chatter): LiveRoomPayload {
    const message = create(LiveRoomMessageSchema, {
      id: this.newId(),
      sender: sender && this.described(sender),
      createTime: timestampFromMs(at),
      content,
    })
    this.messages = [...this.messages, message].slice(-mostKept)
    return this.publish({ case: 'message', value: message })
  }

  say(sender: Chatter, text: string, at: number): LiveRoomPayload {
    const fontColor = sender.userId === this.hostId ? 1 : 0
    return this.add({ case: 'text', value: { text, fontColor } }, at, sender)
  }

  join(user: Chatter): void {
    this.publish({ case: 'userJoinedEvent', value: { user: this.described(user) } })
  }

  cheer(sender: Chatter, id: number): LiveRoomPayload {
    return this.publish({ case: 'cheerEvent', value: { cheer: { id }, sender: this.described(sender) } })
  }

  recall(messageId: bigint): void {
    this.messages = this.messages.filter(({ id }) => id !== messageId)
    this.publish({ case: 'recallEvent', value: { messageId } })
  }

  clearUser(userId: number): void {
    this.messages = this.messages.filter(({ sender }) => sender?.userId !== userId)
    this.publish({ case: 'clearUserEvent', value: { userId } })
  }

  clearAll(): void {
    this.messages = this.messages.filter(({ sender }) => !sender)
    this.publish({ case: 'clearAllEvent', value: {} })
  }

  /** Takes a message's text away. The message stays in its place and shows the reason. */
  reject(messageId: bigint, reason: string): void {
    this.publish({ case: 'messageAuditRejectedEvent', value: { messageId, reason } })
  }

  private described({ userId, userName, headerPic }: Chatter) {
    return { userId, userName, headerPic, isCreator: userId === this.hostId }
  }
}
