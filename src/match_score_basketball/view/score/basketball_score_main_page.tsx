/*
 * Shows the shared main page of a sport with basketball's list and title.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { SportMainPage } from '#/match_score/main/sport_main_page.tsx'
import { basketballSportList } from '#/match_score_basketball/basketball_sport_list.ts'
import { matchScoreBasketballTexts } from '#/match_score_basketball/intl/match_score_basketball_texts.ts'

export function BasketballScoreMainPage({ isDisableTitle }: { isDisableTitle?: boolean }) {
  const texts = useTexts(matchScoreBasketballTexts)
  // Undefined leaves the title out when the page is asked to show none.
  const title = isDisableTitle ? undefined : texts.maScBaScoreMainPageTitle
  return <SportMainPage sport={basketballSportList} title={title} />
}
