/*
 * Supplies the shared page for choosing odds companies with the football sport type and texts, and
 * passes the route's arguments on to it.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { OddsCompanySelectPage } from '#/match_score/odds/odds_company_select_page.tsx'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type { MatchScoreFootballLiveOddsCompanySelect } from '#/match_score_football/routes.ts'

export function FootballOddsCompanySelectPage(
  page: ArgumentsOf<typeof MatchScoreFootballLiveOddsCompanySelect>,
) {
  const texts = useTexts(matchScoreFootballTexts)
  // `page` is spread last, so an argument with the name of a prop above would replace it.
  return (
    <OddsCompanySelectPage
      sportsType={SportsType.football}
      title={texts.maScFoOddsCompanySelectPageTitle}
      tips={texts.maScFoOddsCompanySelectTips}
      {...page}
    />
  )
}
