import type { IDispose } from '#/framework/vq/dispose.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { RetryPause } from '#/match_detail/chat/retry_pause.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

export interface ChatSocket
  extends Pick<WebSocket, 'binaryType' | 'onopen' | 'onmessage' | 'onclose' | 'close'> {
  send(frame: Uint8Array<ArrayBuffer>): void
}

export interface ChatConnectionOptions {
  readonly openSocket: (address: string) => ChatSocket
  /** Makes the address for each attempt anew: the token in it is valid only for a minute. */
  readonly address: () => string
  /** Called each time a socket has opened. */
  readonly onOpen: () => void
  readonly onFrame: (frame: Uint8Array) => void
  /** Called when an attempt fails for the first time, but not for later failures. */
  readonly onFailure: () => void
}

const openWithinMs = 15_000
/** How long an expected frame may take. */
const frameWithinMs = 5000
/** A socket that was open for longer than this worked well. The next pause is then short again. */
const steadyMs = 10_000
/** The code for a normal end. Browsers let a script close a socket only with this code or with those from 3000 on. */
const normalClosure = 1000

/**
 * Keeps a socket open until it is disposed. After a tunnel or a locked screen, a socket may claim to be open but
 * receive nothing. So a new socket replaces it when the app or the network comes back.
 */
export class ChatConnection implements IDispose {
  private readonly options: ChatConnectionOptions
  private readonly pause = new RetryPause()
  private socket: ChatSocket | undefined
  /** When the present socket opened. Undefined until then. */
  private opened: Moment | undefined
  /** Ends the wait for the socket to open, or starts the next attempt. */
  private timer: ReturnType<typeof setTimeout> | undefined
  /** Ends the wait for an expected frame. */
  private frameTimer: ReturnType<typeof setTimeout> | undefined
  private isInBackground = false
  private hasToldFailure = false
  private readonly stopLifeCycle: () => void

  constructor(options: ChatConnectionOptions) {
    this.options = options
    this.stopLifeCycle = lifeCycle.onStateChange((state) => {
      this.isInBackground = state === 'paused'
      if (state === 'resumed') this.renew()
    })
    globalThis.addEventListener?.('online', this.renew)
    this.connect()
  }

  /** Sends a frame. Gives false, and sends nothing, while no socket is open. */
  send(frame: Uint8Array<ArrayBuffer>): boolean {
    if (!this.opened) return false
    this.socket?.send(frame)
    return true
  }

  /** The server has something to tell. If the socket brings nothing soon, a new one replaces it. */
  expectFrame(): void {
    clearTimeout(this.frameTimer)
    if (this.opened) this.frameTimer = setTimeout(this.renew, frameWithinMs)
  }

  dispose(): void {
    this.stopLifeCycle()
    globalThis.removeEventListener?.('online', this.renew)
    this.leave()
  }

  private readonly renew = (): void => {
    if (this.isInBackground) return
    this.pause.reset()
    this.connect()
  }

  private readonly connect = (): void => {
    this.leave()
    const { openSocket, address, onOpen, onFrame } = this.options
    const socket = openSocket(address())
    this.socket = socket
    this.timer = setTimeout(this.retry, openWithinMs)
    socket.binaryType = 'arraybuffer'
    socket.onopen = () => {
      clearTimeout(this.timer)
      this.opened = new Moment()
      onOpen()
    }
    socket.onmessage = ({ data }) => {
      clearTimeout(this.frameTimer)
      if (data instanceof ArrayBuffer) onFrame(new Uint8Array(data))
    }
    socket.onclose = this.retry
  }

  private readonly retry = (): void => {
    if (!this.opened) this.tellFailure()
    else if (this.opened.ageMs >= steadyMs) this.pause.reset()
    this.leave()
    // In the background no new attempt is needed: the app connects when it comes back.
    if (!this.isInBackground) this.timer = setTimeout(this.connect, this.pause.next())
  }

  private tellFailure(): void {
    if (!this.hasToldFailure) this.options.onFailure()
    this.hasToldFailure = true
  }

  /** Gives up the present socket, also if it is still opening. */
  private leave(): void {
    clearTimeout(this.timer)
    clearTimeout(this.frameTimer)
    const { socket } = this
    this.socket = undefined
    this.opened = undefined
    if (!socket) return
    socket.onopen = null
    socket.onmessage = null
    socket.onclose = null
    socket.close(normalClosure)
  }
}
