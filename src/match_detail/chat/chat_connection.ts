import type { IDispose } from '#/framework/vq/dispose.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { GrowingPause } from '#/match_detail/chat/growing_pause.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'

export interface ChatSocket
  extends Pick<WebSocket, 'binaryType' | 'onopen' | 'onmessage' | 'onclose' | 'close'> {
  send(frame: Uint8Array<ArrayBuffer>): void
}

export interface ChatConnectionOptions {
  readonly openSocket: (address: string) => ChatSocket
  /** Asked for each attempt: what is in it is valid for a minute. */
  readonly address: () => string
  /** Called whenever a socket has opened. */
  readonly onOpen: () => void
  readonly onFrame: (frame: Uint8Array) => void
  /** The first attempt that failed; no other is told. */
  readonly onFailure: () => void
}

const openWithinMs = 15_000
/** Longer than this a socket has lived well, and the pauses begin anew. */
const steadyMs = 10_000
/** A script may close with this code or with those from 3000 on. */
const normalClosure = 1000

/**
 * Keeps a socket open until it is disposed. After a tunnel or a locked screen a socket may still claim to be open and
 * bring nothing any more: on the return of the app or of the network another takes its place.
 */
export class ChatConnection implements IDispose {
  private readonly options: ChatConnectionOptions
  private readonly pause = new GrowingPause()
  private socket: ChatSocket | undefined
  /** Absent until the socket has opened. */
  private opened: Moment | undefined
  /** Until the socket has to be open, or until the next attempt. */
  private timer: ReturnType<typeof setTimeout> | undefined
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

  /** Does nothing, and says so, while no socket is open. */
  send(frame: Uint8Array<ArrayBuffer>): boolean {
    if (!this.opened) return false
    this.socket?.send(frame)
    return true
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
      if (data instanceof ArrayBuffer) onFrame(new Uint8Array(data))
    }
    socket.onclose = this.retry
  }

  private readonly retry = (): void => {
    if (!this.opened) this.tellFailure()
    else if (this.opened.ageMs >= steadyMs) this.pause.reset()
    this.leave()
    // On its return the app connects by itself.
    if (!this.isInBackground) this.timer = setTimeout(this.connect, this.pause.next())
  }

  private tellFailure(): void {
    if (!this.hasToldFailure) this.options.onFailure()
    this.hasToldFailure = true
  }

  /** One that is still opening is given up too. */
  private leave(): void {
    clearTimeout(this.timer)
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
