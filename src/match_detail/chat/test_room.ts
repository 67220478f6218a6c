import { create, fromBinary, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { ChatSocket } from '#/match_detail/chat/chat_connection.ts'
import type { IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import type { ChatRoomPayloadModel } from '#/match_detail/chat/chat_room_payload_model.ts'
import { MatchChatBloc, type OutgoingText } from '#/match_detail/chat/match_chat_bloc.ts'
import { toChatRoomMessageModel } from '#/match_detail/chat/to_chat_models.ts'
import {
  LiveRoomCommandSchema,
  type LiveRoomMessage,
  LiveRoomMessageSchema,
  LiveRoomPayloadSchema,
} from '#/match_detail/protos/chat_pb.ts'

/** What becomes of a request when the connection breaks. */
const noAnswer = new Failure({ message: '网络请求失败', error: new Error('offline') })

type Content = MessageInitShape<typeof LiveRoomPayloadSchema>['content']

/** A socket for tests. It refuses the same misuse as a browser's socket. */
class TestSocket implements ChatSocket {
  binaryType: BinaryType = 'blob'
  onopen: ChatSocket['onopen'] = null
  onmessage: ChatSocket['onmessage'] = null
  onclose: ChatSocket['onclose'] = null
  state: 'opening' | 'open' | 'closed' = 'opening'
  /** The content of the token in the address. */
  readonly claims: { readonly userid?: number; readonly iat: number; readonly url: string }
  /** The users whom the server was told of after the socket had opened. */
  readonly toldUserIds: (number | undefined)[] = []

  constructor(address: string) {
    const token = new URL(address).searchParams.get('token') ?? ''
    this.claims = JSON.parse(atob(token.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/')))
  }

  open(): void {
    if (this.state !== 'opening') return
    this.state = 'open'
    this.onopen?.call(this as never, new Event('open'))
  }

  /** The server or the network ends the connection. */
  drop(): void {
    if (this.state === 'closed') return
    this.state = 'closed'
    this.onclose?.call(this as never, new Event('close') as CloseEvent)
  }

  bring(frame: Uint8Array): void {
    const data = new Uint8Array(frame).buffer
    if (this.state === 'open') this.onmessage?.call(this as never, new MessageEvent('message', { data }))
  }

  send(frame: Uint8Array): void {
    if (this.state === 'opening') throw new DOMException('Still opening', 'InvalidStateError')
    const { command } = fromBinary(LiveRoomCommandSchema, frame)
    if (command.case === 'updateLoginUser') this.toldUserIds.push(command.value.userId)
  }

  close(code = 1000): void {
    if (code !== 1000 && !(code >= 3000 && code <= 4999)) throw new DOMException('', 'InvalidAccessError')
    this.state = 'closed'
  }
}

/** For tests: a chat room on its server, and a user who has it open. */
export class TestRoom {
  network: 'up' | 'down' | 'hanging' = 'up'
  /** The sockets stay open but receive nothing. */
  isSilent = false
  isHistoryFailing = false
  /** How long the answer with the history takes, after the server has read the messages. */
  historyMs = 5
  /** How many messages the history has. */
  historyLength = 50
  /** The refusal that a sent text gets. */
  refusal: Failure | undefined
  /** How long a sent text takes to arrive in the room. */
  arrivalMs = 0
  /** How long the answer to a sent text takes, after the text has arrived in the room. */
  answerMs = 5
  /** Texts arrive in the room, but the answers to their senders get lost. */
  isAnswerLost = false

  readonly sockets: TestSocket[] = []
  readonly cheers: (readonly number[])[] = []
  readonly failures: (string | undefined)[] = []
  readonly user = new ValueSubject<CurrentUser | undefined>(undefined)
  readonly outgoingTexts = new Map<string, OutgoingText>()
  bloc = this.createBloc()
  private messages: LiveRoomMessage[] = []
  private lastId = 2n ** 60n

  /** Enters the room in the same way as the view. */
  enter(): void {
    void this.bloc.connectToRoom(({ message }) => this.failures.push(message))
    void this.bloc.load()
  }

  /** Leaves the room and enters it again. */
  returnToRoom(): void {
    this.bloc.dispose()
    this.bloc = this.createBloc()
    this.enter()
  }

  logIn(userId: number | undefined): void {
    this.user.next(userId === undefined ? undefined : ({ userId } as CurrentUser))
  }

  /** The texts on the user's screen, from top to bottom. */
  get shown(): string[] | undefined {
    return this.bloc.content.value?.map(
      ({ text, tips }) => text?.rejectReason ?? text?.text ?? tips?.text ?? '',
    )
  }

  get openSockets(): number {
    return this.sockets.filter(({ state }) => state !== 'closed').length
  }

  /** Adds a message. Without a `userId` it comes from the system. */
  say(text: string, userId?: number): LiveRoomMessage {
    const message = create(LiveRoomMessageSchema, {
      id: ++this.lastId,
      sender: userId === undefined ? undefined : { userId },
      content: { case: userId === undefined ? 'tips' : 'text', value: { text } },
    })
    this.messages.push(message)
    this.tell({ case: 'message', value: message })
    return message
  }

  recall(message: LiveRoomMessage): void {
    this.messages = this.messages.filter((it) => it !== message)
    this.tell({ case: 'recallEvent', value: { messageId: message.id } })
  }

  tell(content: Content): void {
    const frame = toBinary(LiveRoomPayloadSchema, create(LiveRoomPayloadSchema, { roomId: 'a/b', content }))
    if (!this.isSilent) for (const socket of this.sockets) socket.bring(frame)
  }

  private createBloc(): MatchChatBloc {
    return new MatchChatBloc({
      channels: 'a/b',
      currentUser: { user: this.user },
      chatService: this.createService(),
      timeService: { now: () => new Date(), setServerTime: () => {} },
      openSocket: (address) => this.openSocket(address),
      outgoingTexts: this.outgoingTexts,
    })
  }

  private openSocket(address: string): TestSocket {
    const socket = new TestSocket(address)
    this.sockets.push(socket)
    const { network } = this
    if (network !== 'hanging') setTimeout(() => (network === 'up' ? socket.open() : socket.drop()), 5)
    return socket
  }

  private createService(): IChatRemoteService {
    const later = <T>(result: T, ms = 5) => new Promise<T>((resolve) => setTimeout(resolve, ms, result))
    return {
      getMatchChatConfig: async () => new Failure(),
      getLatestMessageList: () => {
        const latest = this.messages.slice(-this.historyLength).map(toChatRoomMessageModel)
        const result = this.isHistoryFailing ? new Failure({ message: '维护中' }) : new Success(latest)
        return later(result, this.historyMs)
      },
      sendText: async (roomId, content): Promise<Result<ChatRoomPayloadModel>> => {
        if (this.refusal) return later(this.refusal)
        if (this.arrivalMs > 0) await later(undefined, this.arrivalMs)
        const message = toChatRoomMessageModel(this.say(content, this.user.value?.userId))
        return this.isAnswerLost
          ? later(noAnswer, 15_000)
          : later(new Success({ roomId, message }), this.answerMs)
      },
      sendCheer: (ids, roomId) => {
        this.cheers.push(ids)
        return later(new Success({ roomId }))
      },
      followCreator: () => later(this.refusal ?? new Success(undefined, '关注成功')),
      dispose: () => {},
    }
  }
}
