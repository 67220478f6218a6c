import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { SingleGameModel } from '#/guess/model/game_models.ts'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import type { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { OfferBloc } from '#/guess/view/offer_bloc.ts'
import type { GuessMatchDetail } from '#/pages/guess.ts'

type Match = ArgumentsOf<typeof GuessMatchDetail>

/** The predictions of others on a match, and the offer to make one. */
export class MatchPanelBloc extends RxPagingBloc<GuessInfoModel> {
  /** Has one offer or none. */
  readonly offers: OfferBloc<SingleGameModel>
  private readonly match: Match
  private readonly service: IGuessRemoteService

  constructor(service: IGuessRemoteService, currentUser: ICurrentUserService, match: Match) {
    super(({ key }) => key)
    this.service = service
    this.match = match
    this.offers = new OfferBloc(currentUser, async () => {
      const result = await service.getSingleGameModel(match.sportsType, match.scheduleId)
      return result instanceof Failure ? result : new Success([result.data])
    })
  }

  override dispose(): void {
    super.dispose()
    this.offers.dispose()
    this.service.dispose()
  }

  protected getPagingData(): Promise<Result<Paging<GuessInfoModel>>> {
    // A pull or another try loads the offer again too. Its first load is up to the view, which knows whether the
    // servers have switched it on.
    if (this.offers.contentProgress.value instanceof Complete) void this.offers.load()
    const { sportsType, scheduleId, ...names } = this.match
    return this.service.getMatchDetailGuessInfoPaging2(sportsType, scheduleId, names)
  }
}
