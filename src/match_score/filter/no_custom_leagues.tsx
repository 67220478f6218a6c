import { router } from '#/framework/vq_router2/router_delegate.ts'
import { NoSelectedLeagues } from '#/match_score/list/empty_looks.tsx'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'

interface Props {
  sport: Pick<SportList, 'sportsType'>
  /** When the user comes back from choosing leagues. */
  onChosen: () => void
}

/** What a custom list shows as `empty` that knows the leagues only when it loads. */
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
