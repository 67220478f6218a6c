import type { IDispose } from '#/framework/vq/dispose.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { ChatRoomUserModel } from '#/match_detail/chat/chat_room_message_model.ts'

const shownMs = 3000
const betweenMs = 300
/** Only the latest visitors are announced. In a busy room the banner would otherwise run minutes late. */
const mostWaiting = 10

/** Announces the users who enter a room, one after another. */
export class JoinBanner implements IDispose {
  readonly user = new ValueSubject<ChatRoomUserModel | undefined>(undefined)
  private waiting: ChatRoomUserModel[] = []
  private timer: ReturnType<typeof setTimeout> | undefined

  add(user: ChatRoomUserModel): void {
    this.waiting = [...this.waiting, user].slice(-mostWaiting)
    if (this.timer === undefined) this.showNext()
  }

  dispose(): void {
    clearTimeout(this.timer)
    this.user.close()
  }

  private showNext(): void {
    const next = this.waiting.shift()
    this.timer = next && setTimeout(() => this.hide(), shownMs)
    if (next) this.user.next(next)
  }

  private hide(): void {
    this.timer = setTimeout(() => this.showNext(), betweenMs)
    this.user.next(undefined)
  }
}
