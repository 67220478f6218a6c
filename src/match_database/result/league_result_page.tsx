/*
 * Fills an IndexListPage with one country's leagues. The country's id goes into leagueResultOf,
 * which makes the selector for the list, while its name is used only in the title. A tap on a
 * league opens the route that the sport gives for its id.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { leagueResultOf } from '#/match_database/bloc/database_content_bloc.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import { IndexListPage } from '#/match_database/result/index_list_page.tsx'
import type { SportDatabase } from '#/match_database/sport_database.ts'

interface Props {
  sport: SportDatabase
  countryName: string
  countryId: number
}

/** A page with the leagues of one country. */
export function LeagueResultPage({ sport, countryName, countryId }: Props) {
  const texts = useTexts(databaseTexts)
  return (
    <IndexListPage
      title={`${countryName}${texts.maDaLeagueResultPageTitleSuffix}`}
      content={sport.content}
      select={leagueResultOf(countryId)}
      routeOf={({ id }) => sport.leagueRoute(id)}
    />
  )
}
