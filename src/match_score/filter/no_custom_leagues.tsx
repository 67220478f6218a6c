import { router } from '#/framework/vq_router2/router_delegate.ts'
import { NoSelectedLeagues } from '#/match_score/list/empty_looks.tsx'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'

interface Props {
  sport: Pick<SportList, 'sportsType'>
  /** Called when the user comes back from choosing leagues. */
  onChosen: () => void
}

/** For the `empty` of a custom list that must load again after the user has chosen leagues. */
export function NoCustomLeagues({ sport, onChosen }: Props) {
  async function choose() {
    await router.navigate(
      new MatchDatabaseLeagueSelect({
        defaultSportsType: sport.sportsType,
        defaultLeagueSelectPageType: LeagueSelectPageType.mark,
      }),
    )
    onChosen()
  }
  return <NoSelectedLeagues onSettingTap={choose} />
}
