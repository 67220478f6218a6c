/*
 * Loads the matches of one sport that a topic may refer to and turns the flat list into sections
 * of leagues for an option list. The load first waits for the remote service and the word helper,
 * then gathers the matches by league, and last sorts the leagues into sections by name and
 * language. A failed request skips both grouping steps and is handed on unchanged.
 */
import { WordHelper } from '#/core/text/word_helper.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { MatchModel } from '#/forum/model/match_info_model.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { Success } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { groupLeagueList } from '#/match/helper/group_league_list.ts'
import type { OptionSection } from '#/ui/view_kit/list/option_list_widget.tsx'

/** A league with the matches that can be added to a topic. */
export interface LeagueInfoModel {
  readonly leagueId: number
  readonly leagueName: string
  readonly matches: readonly MatchModel[]
}

/** The leagues of a sport, grouped by their initials. */
export class MatchSelectBloc extends RxContentBloc<OptionSection<LeagueInfoModel>[]> {
  private readonly sportsType: SportsType
  private readonly language: LanguageType
  private readonly service: IForumRemoteService

  constructor(sportsType: SportsType, language: LanguageType, service: IForumRemoteService) {
    super()
    this.sportsType = sportsType
    this.language = language
    this.service = service
  }

  /**
   * The bloc owns its service and disposes it too, so the service passed in must not be shared
   * with anything that lives longer.
   */
  override dispose(): void {
    super.dispose()
    this.service.dispose()
  }

  protected async getContentData() {
    // Both run at the same time, and grouping waits for both. Only the matches are kept from the
    // results.
    const [result] = await Promise.all([
      this.service.getPublishTopicSelectableMatchList(this.language, this.sportsType),
      WordHelper.prepare(),
    ])
    if (!(result instanceof Success)) return result
    return groupLeagueList(leaguesOf(result.data), ({ leagueName }) => leagueName, this.language)
  }
}

/**
 * Leagues come out in the order of their first match, because a Map keeps insertion order. Matches
 * of leagues 5, 8, 5 give league 5 with two matches, then league 8 with one. The name is taken
 * from the first match of a league.
 */
function leaguesOf(matches: readonly MatchModel[]): LeagueInfoModel[] {
  const leagues = new Map<number, LeagueInfoModel>()
  for (const match of matches) {
    const { leagueId, leagueName } = match
    const league = leagues.get(leagueId) ?? { leagueId, leagueName, matches: [] }
    leagues.set(leagueId, { ...league, matches: [...league.matches, match] })
  }
  return [...leagues.values()]
}
