import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { SingleGameModel } from '#/guess/model/game_models.ts'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import type { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { OfferBloc } from '#/guess/view/offer_bloc.ts'

/** What others predict for a match, and what the user can predict himself. */
export class MatchPanelBloc extends RxPagingBloc<GuessInfoModel> {
  /** One, or none. */
  readonly offers: OfferBloc<SingleGameModel>
  private readonly match: readonly [SportsType, scheduleId: number]
  private readonly service: IGuessRemoteService

  constructor(
    service: IGuessRemoteService,
    currentUser: ICurrentUserService,
    sportsType: SportsType,
    scheduleId: number,
  ) {
    super(({ key }) => key)
    this.service = service
    this.match = [sportsType, scheduleId]
    this.offers = new OfferBloc(currentUser, async () => {
      const result = await service.getSingleGameModel(...this.match)
      return result instanceof Failure ? result : new Success([result.data])
    })
  }

  override dispose(): void {
    super.dispose()
    this.offers.dispose()
    this.service.dispose()
  }

  protected getPagingData(): Promise<Result<Paging<GuessInfoModel>>> {
    // Whoever pulls or tries again wants both. The first time the view asks, if the servers have opened it.
    if (this.offers.contentProgress.value instanceof Complete) void this.offers.load()
    return this.service.getMatchDetailGuessInfoPaging2(...this.match)
  }
}
