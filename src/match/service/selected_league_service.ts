import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type {
  BasketballLeagueModel,
  FootballLeagueModel,
  LeagueJsonForm,
  LeagueModel,
} from '#/match/model/league_model.ts'

/** The leagues that the user has chosen for the custom list of one sport. */
export class SelectedLeagueService<L extends LeagueModel> {
  /** In the order in which they were chosen. */
  readonly leagueListController: SeededSubject<readonly L[]>
  private readonly storage: IStorage
  private readonly storageKey: string
  private readonly jsonForm: LeagueJsonForm<L>

  constructor(storage: IStorage, storageKey: string, jsonForm: LeagueJsonForm<L>) {
    this.storage = storage
    this.storageKey = storageKey
    this.jsonForm = jsonForm
    const readStored = () =>
      convertReadable(storage.getStringList(storageKey), (text) => jsonForm.fromJson(JSON.parse(text)))
    this.leagueListController = new ValueSubject<readonly L[]>(readStored())
    storage.onChangeElsewhere(storageKey, () => this.leagueListController.next(readStored()))
  }

  /** Resolves when the phone has stored the choice. */
  async add(league: L): Promise<void> {
    const leagues = this.leagueListController.value
    if (!leagues.some(({ id }) => id === league.id)) await this.change([...leagues, league])
  }

  async remove(...ids: readonly number[]): Promise<void> {
    const leagues = this.leagueListController.value
    const others = leagues.filter(({ id }) => !ids.includes(id))
    if (others.length < leagues.length) await this.change(others)
  }

  /**
   * Adds or removes the league after a tap. This depends on the latest choice, not on what is drawn, so a quick second
   * tap undoes the first.
   */
  toggle(league: L): Promise<void> {
    const isChosen = this.leagueListController.value.some(({ id }) => id === league.id)
    return isChosen ? this.remove(league.id) : this.add(league)
  }

  private async change(leagues: readonly L[]): Promise<void> {
    this.leagueListController.next(leagues)
    const texts = leagues.map((league) => JSON.stringify(this.jsonForm.toJson(league)))
    await tellUnlessKept(
      texts.length > 0
        ? this.storage.putStringList(this.storageKey, texts)
        : this.storage.remove(this.storageKey),
    )
  }
}

export type IFootballSelectedLeagueService = SelectedLeagueService<FootballLeagueModel>
export const IFootballSelectedLeagueService = serviceKey<IFootballSelectedLeagueService>(
  'match.IFootballSelectedLeagueService',
)
export type IBasketballSelectedLeagueService = SelectedLeagueService<BasketballLeagueModel>
export const IBasketballSelectedLeagueService = serviceKey<IBasketballSelectedLeagueService>(
  'match.IBasketballSelectedLeagueService',
)
