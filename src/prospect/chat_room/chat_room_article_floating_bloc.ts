import type { Result } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

const closesAfterSeconds = 10

/** The article that the host of a chat room has on sale. A card shows it once, for ten seconds. */
export class ChatRoomArticleFloatingBloc extends RxContentBloc<ArticleSimpleDetailModel> {
  /** The remaining seconds. Undefined until the card has come into sight. */
  readonly closeCountdown = new ValueSubject<number>()
  readonly isClosed = new ValueSubject(false)
  private readonly userId: number
  private readonly service: IProspectRemoteService
  private timer?: ReturnType<typeof setInterval>

  constructor(userId: number, service: IProspectRemoteService) {
    super()
    this.userId = userId
    this.service = service
  }

  protected getContentData(): Promise<Result<ArticleSimpleDetailModel>> {
    return this.service.getChatRoomCreatorLastArticle(this.userId)
  }

  /** Call it when the card is in sight. Only the first call counts. */
  startCountdown(): void {
    if (this.timer !== undefined) return
    this.closeCountdown.next(closesAfterSeconds)
    this.timer = setInterval(() => {
      const left = this.closeCountdown.value! - 1
      this.closeCountdown.next(left)
      if (left === 0) this.close()
    }, 1000)
  }

  close(): void {
    clearInterval(this.timer)
    this.isClosed.next(true)
  }

  override dispose(): void {
    clearInterval(this.timer)
    this.service.dispose()
    super.dispose()
  }
}
