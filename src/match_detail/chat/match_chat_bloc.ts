import { create, fromBinary, toBinary } from '@bufbuild/protobuf'
import { auditTime, buffer, filter, firstValueFrom, Subscription } from 'rxjs'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { JwtHelper } from '#/core/http/jwt_helper.ts'
import { getMarkUri, url } from '#/core/http/server_url.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { ClickCounter } from '#/core/service/click_counter.ts'
import { dataOrThrow, Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { ChatConnection, type ChatSocket } from '#/match_detail/chat/chat_connection.ts'
import { ChatMessages, type MessageEdit } from '#/match_detail/chat/chat_messages.ts'
import type { IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import type { ChatRoomMessageModel } from '#/match_detail/chat/chat_room_message_model.ts'
import type { ChatRoomPayloadModel } from '#/match_detail/chat/chat_room_payload_model.ts'
import { JoinBanner } from '#/match_detail/chat/join_banner.ts'
import type { ChatRoomModel } from '#/match_detail/chat/match_chat_config_model.ts'
import { RetryPause } from '#/match_detail/chat/retry_pause.ts'
import { toChatRoomPayloadModel } from '#/match_detail/chat/to_chat_models.ts'
import { LiveRoomCommandSchema, LiveRoomPayloadSchema } from '#/match_detail/protos/chat_pb.ts'

/** Cheers that the user taps within this time are sent together. */
const cheerWindowMs = 500
/** The number of pictures to cheer with. They are numbered from 1. */
const cheerCount = 12

export interface MatchChatBlocOptions {
  /** The id of the room. */
  readonly channels: string
  readonly currentUser: ICurrentUserService
  /** Belongs to this bloc alone, which disposes it. */
  readonly chatService: IChatRemoteService
  readonly timeService: ITimeService
  readonly openSocket?: (address: string) => ChatSocket
  /** The last text of each user in each room, unless it has arrived or was refused. The match page keeps them. */
  readonly outgoingTexts: Map<string, OutgoingText>
}

export interface OutgoingText {
  readonly text: string
  /**
   * Messages up to this id are older. Undefined if the room hadn't loaded when the text was sent. Then an old text could
   * be taken for this one, so only the server's answer counts.
   */
  lastId: bigint | undefined
  readonly onArrival: (success: Success) => void
  readonly answer: Promise<Result<ChatRoomPayloadModel>>
}

/**
 * The state of one open chat room. Its content is the list of messages, the newest last. It is always the same list,
 * changed in place. The view loads it and calls `connectToRoom` once.
 */
export class MatchChatBloc extends RxContentBloc<readonly ChatRoomMessageModel[]> {
  readonly channels: string
  /** Whether a text is being sent. */
  readonly isSending = new ValueSubject(false)
  /**
   * Tells each of the user's texts that has arrived in the room, even if `sendMessage` had already given up waiting for
   * the answer.
   */
  readonly textArrived = new EventSubject<string>()
  /** The room, as the match's configuration describes it. */
  readonly chatRoom = new ValueSubject<ChatRoomModel>()
  /** The numbers of the pictures with which other users cheer. */
  readonly cheerReceived = new EventSubject<number>()
  /** Counts the user's own cheers. */
  readonly cheerCounter = new ClickCounter()

  private readonly options: MatchChatBlocOptions
  private readonly messages = new ChatMessages()
  private readonly joinBanner = new JoinBanner()
  private readonly cheerTapped = new EventSubject<number>()
  private readonly subscriptions = new Subscription()
  private connection: ChatConnection | undefined
  /** The id of the user whom the server knows for this socket. */
  private toldUserId: number | undefined
  /** Changes since the running load began. They are applied to its answer, which may be older. */
  private arrived: MessageEdit[] | undefined
  /** A new object for each socket that opens, so that the work for an older socket can stop. */
  private opening: object | undefined

  constructor(options: MatchChatBlocOptions) {
    super()
    this.options = options
    this.channels = options.channels
    const { currentUser, chatService } = options
    this.subscriptions.add(currentUser.user.subscribe(() => this.tellUser()))
    this.subscriptions.add(this.content.subscribe(() => this.noticeArrival()))
    this.subscriptions.add(
      this.cheerTapped
        .pipe(buffer(this.cheerTapped.pipe(auditTime(cheerWindowMs))))
        .subscribe((ids) => void chatService.sendCheer(ids, this.channels)),
    )
  }

  /** The user who has just entered the room. It is announced for a few seconds. */
  get userEnter() {
    return this.joinBanner.user
  }

  /** Keeps the room live once its first messages have come. `onFailure` is called only for the first failure. */
  async connectToRoom(onFailure: (failure: Failure) => void): Promise<void> {
    await firstValueFrom(this.content.pipe(filter((it) => it !== undefined)), { defaultValue: undefined })
    if (this.content.closed || this.connection) return
    this.connection = new ChatConnection({
      openSocket: this.options.openSocket ?? ((address) => new WebSocket(address)),
      address: () => this.createAddress(),
      onOpen: () => {
        this.tellUser()
        void this.catchUp()
      },
      onFrame: (frame) => this.receive(frame),
      onFailure: () => onFailure(new Failure({ message: currentTexts(httpTexts).noReply })),
    })
  }

  /** Sends a text. Returns undefined if nobody is logged in, or while another text is being sent. */
  async sendMessage(text: string): Promise<Result | undefined> {
    if (this.currentUserId === undefined || this.isSending.value) return undefined
    this.isSending.next(true)
    const result = await this.deliver(text)
    this.isSending.next(false)
    return result
  }

  /** Cheers with a random picture and gives its number. Does nothing if nobody is logged in. */
  sendCheer(): number | undefined {
    if (this.currentUserId === undefined) return undefined
    const id = 1 + Math.floor(Math.random() * cheerCount)
    this.cheerTapped.next(id)
    this.cheerCounter.onClick()
    return id
  }

  /** Follows or unfollows the host. The button that calls this tells the change to the match page, which holds the room. */
  followCreator(authorTagId: number, isFollowed: boolean): Promise<Result> {
    return this.options.chatService.followCreator(authorTagId, isFollowed)
  }

  setChatRoom(room: ChatRoomModel): void {
    this.chatRoom.next(room)
  }

  override dispose(): void {
    super.dispose()
    this.opening = undefined
    this.connection?.dispose()
    this.subscriptions.unsubscribe()
    this.joinBanner.dispose()
    this.cheerCounter.dispose()
    this.isSending.close()
    this.textArrived.close()
    this.chatRoom.close()
    this.cheerReceived.close()
    this.cheerTapped.close()
    this.options.chatService.dispose()
  }

  /** Loads the latest messages and joins them with those that are already there. */
  protected override async getContentData(): Promise<readonly ChatRoomMessageModel[]> {
    const arrived: MessageEdit[] = []
    this.arrived = arrived
    const known = [...this.messages.list]
    const result = await this.options.chatService.getLatestMessageList(this.channels)
    // A newer load has started, so this answer no longer counts.
    if (this.arrived !== arrived) return this.messages.list
    this.arrived = undefined
    this.messages.renew(known, dataOrThrow(result))
    for (const edit of arrived) edit(this.messages)
    return this.messages.list
  }

  /** The user's last text. Undefined once it has arrived or was refused. */
  private get outgoing(): OutgoingText | undefined {
    return this.options.outgoingTexts.get(this.outgoingKey)
  }

  /** Another user on the same phone must not replace a text whose answer is still missing. */
  private get outgoingKey(): string {
    return `${this.currentUserId} ${this.channels}`
  }

  private get currentUserId(): number | undefined {
    return this.options.currentUser.user.value?.userId
  }

  /**
   * Sends a text. The answer can get lost although the text has arrived. So the text also counts as sent when it
   * appears in the room, and before a second try the room is loaded to look for it.
   */
  private async deliver(text: string): Promise<Result | undefined> {
    const { outgoing, outgoingKey } = this
    if (outgoing?.text === text) {
      // The user may have left the room and come back before the answer.
      await outgoing.answer
      if (outgoing.lastId !== undefined) {
        const latest = await this.load()
        if (latest instanceof Failure) return latest
        this.noticeArrival()
      }
      // The user has logged out meanwhile. The text must not be sent in another user's name.
      if (this.outgoingKey !== outgoingKey) return undefined
      if (!this.outgoing) {
        this.connection?.expectFrame()
        return new Success()
      }
      // An earlier visit to the room has sent the text again meanwhile.
      if (this.outgoing !== outgoing) return this.deliver(text)
    }
    return new Promise((resolve) => {
      const lastId = this.content.value && this.lastIdOf(text)
      const answer = this.options.chatService.sendText(this.channels, text)
      const outgoing = { text, lastId, onArrival: resolve, answer }
      this.options.outgoingTexts.set(this.outgoingKey, outgoing)
      void this.post(outgoing).then(resolve)
    })
  }

  private async post(outgoing: OutgoingText): Promise<Result> {
    const result = await outgoing.answer
    // After the user has left the room, its next visit looks for the text.
    const isOpen = () => this.outgoing === outgoing && !this.content.closed
    if (result instanceof Failure) {
      // A refused text won't arrive any more.
      if (isRefusal(result) && isOpen()) this.forgetOutgoing()
      return result
    }
    const { message } = result.data
    // The next visit can now tell the text from older ones, even if the room hadn't loaded before.
    if (message) outgoing.lastId = message.id - 1n
    // If the text is no longer outgoing, it has already been in the room. If it isn't there now, moderators have taken it
    // away.
    if (isOpen()) {
      if (message) this.edit((messages) => messages.add(message))
      this.arrive(outgoing)
      this.connection?.expectFrame()
    }
    return new Success()
  }

  private noticeArrival(): void {
    const { outgoing } = this
    if (outgoing?.lastId === undefined) return
    if (this.lastIdOf(outgoing.text) > outgoing.lastId) this.arrive(outgoing)
  }

  private arrive({ text, onArrival }: OutgoingText): void {
    this.forgetOutgoing()
    this.textArrived.next(text)
    onArrival(new Success())
  }

  private forgetOutgoing(): void {
    this.options.outgoingTexts.delete(this.outgoingKey)
  }

  private lastIdOf(ownText: string): bigint {
    const isSame = ({ sender, text }: ChatRoomMessageModel) =>
      sender?.userId === this.currentUserId && text?.text === ownText
    return this.messages.list.findLast(isSame)?.id ?? 0n
  }

  private createAddress(): string {
    const base = url(HttpRequestUrlType.wss_liveroom)
    this.toldUserId = this.currentUserId
    const token = JwtHelper.generateMatchChatToken(base, this.toldUserId, this.options.timeService.now())
    return getMarkUri(HttpRequestUrlType.wss_liveroom, 'liveroom', { token, channels: this.channels })
  }

  /** Tells the server who is logged in now. The address of the socket names the user only as of its opening. */
  private tellUser(): void {
    const userId = this.currentUserId
    if (userId === this.toldUserId) return
    const command = create(LiveRoomCommandSchema, { command: { case: 'updateLoginUser', value: { userId } } })
    if (this.connection?.send(toBinary(LiveRoomCommandSchema, command))) this.toldUserId = userId
  }

  /** Loads what was said while no socket was open: the socket doesn't bring it later. */
  private async catchUp(): Promise<void> {
    const opening = {}
    this.opening = opening
    const pause = new RetryPause()
    while (this.opening === opening && (await this.load()) instanceof Failure) await wait(pause.next())
  }

  private receive(frame: Uint8Array): void {
    const payload = readPayload(frame)
    if (!payload) return
    const { message, cheerEvent, userJoinedEvent, recallEvent, clearUserEvent, clearAllEvent } = payload
    const { messageAuditRejectedEvent: rejected } = payload
    if (message) this.edit((messages) => messages.add(message))
    if (cheerEvent && cheerEvent.sender.userId !== this.currentUserId)
      this.cheerReceived.next(cheerEvent.cheer.id)
    if (userJoinedEvent) this.joinBanner.add(userJoinedEvent.user)
    if (recallEvent) this.edit((messages) => messages.remove(({ id }) => id === recallEvent.messageId))
    if (clearUserEvent)
      this.edit((messages) => messages.remove(({ sender }) => sender?.userId === clearUserEvent.userId))
    if (clearAllEvent) this.edit((messages) => messages.remove(({ sender }) => sender !== undefined))
    if (rejected) this.edit((messages) => messages.reject(rejected.messageId, rejected.reason))
  }

  private edit(change: MessageEdit): void {
    this.arrived?.push(change)
    if (this.content.value && change(this.messages)) this.content.next(this.messages.list)
  }
}

/** Reads a frame of the socket. Gives nothing if it can't be read, since a newer server may send unknown events. */
function readPayload(frame: Uint8Array) {
  try {
    return toChatRoomPayloadModel(fromBinary(LiveRoomPayloadSchema, frame))
  } catch {
    return undefined
  }
}
