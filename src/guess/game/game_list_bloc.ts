import type { IAppService } from '#/core/contract/app_service.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { GameModel } from '#/guess/model/game_models.ts'
import type { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { OfferBloc } from '#/guess/view/offer_bloc.ts'

/** The matches of the day, for one sport at a time. */
export class GameListBloc extends OfferBloc<GameModel> {
  readonly sportsType = new ValueSubject<SportsType>(SportsType.football)
  /** The leagues whose matches are shown. Undefined means all leagues, including those that appear later. */
  readonly leagueIds = new ValueSubject<readonly number[] | undefined>(undefined)
  private readonly service: IGuessRemoteService

  constructor(service: IGuessRemoteService, currentUser: ICurrentUserService, { languageType }: IAppService) {
    super(currentUser, () =>
      service.getGameList(this.sportsType.value, languageType.value ?? LanguageType.mandarin),
    )
    this.service = service
  }

  setSportsType(sportsType: SportsType, onError: OnLoadError): void {
    this.sportsType.next(sportsType)
    this.leagueIds.next(undefined)
    void this.load(onError)
    this.content.next(undefined)
  }

  /** The names of the leagues by id, in the order of their first matches. */
  leagues(): ReadonlyMap<number, string> {
    return new Map(this.content.value?.map(({ leagueId, leagueName }) => [leagueId, leagueName]))
  }

  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }
}
