import type { Subscription } from 'rxjs'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import type { Loaded } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { type OfferModel, withPick } from '#/guess/model/game_models.ts'
import type { MarketType, Side } from '#/guess/type/market_type.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** The offers to predict matches, with the user's picks. */
export class OfferBloc<O extends OfferModel> extends RxContentBloc<readonly O[]> {
  protected readonly getContentData: () => Loaded<readonly O[]>
  private readonly changes: Subscription

  constructor(currentUser: ICurrentUserService, getContentData: () => Loaded<readonly O[]>) {
    super()
    this.getContentData = getContentData
    // The matches are the same for all users. Only the picks belong to one user.
    this.changes = laterUserIds(currentUser).subscribe(() => {
      if (this.contentProgress.value) void this.load()
      this.change((offer) => withPick(withPick(offer, PlayType.rq), PlayType.dx))
    })
  }

  /** Call it when the servers have accepted a prediction. */
  setPick(guessId: number, type: MarketType, side: Side): void {
    this.change((offer) => (offer.guessId === guessId ? withPick(offer, type, side) : offer))
    // The answer that is on its way may be older than this pick.
    if (this.contentProgress.value instanceof InProgress) void this.load()
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
  }

  private change(convert: (offer: O) => O): void {
    const offers = this.content.value
    if (offers) this.content.next(offers.map(convert))
  }
}
