/*
 * Shows the shared page for choosing an odds company, set to basketball and its title.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { OddsCompanySelectPage } from '#/match_score/odds/odds_company_select_page.tsx'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'
import type { MatchScoreBasketballLiveOddsCompanySelect } from '#/match_score_basketball/routes.ts'

export function BasketballOddsCompanySelectPage(
  page: ArgumentsOf<typeof MatchScoreBasketballLiveOddsCompanySelect>,
) {
  const texts = useTexts(matchScoreBasketballTexts)
  // The page arguments are spread last, so one named sportsType or title would replace the value
  // given above it.
  return (
    <OddsCompanySelectPage
      sportsType={SportsType.basketball}
      title={texts.maScBaOddsCompanySelectPageTitle}
      {...page}
    />
  )
}
