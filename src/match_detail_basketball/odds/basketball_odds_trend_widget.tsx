/*
 * Shows the odds tab of a match, where the user switches between three kinds of odds. OddsTab
 * holds the choice and calls back with the kind, which picks a component from a fixed map.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { OddsTab } from '#/match_detail/odds/odds_tab.tsx'
import { basketballOddsTexts } from '#/match_detail_basketball/intl/basketball_odds_texts.ts'
import {
  BasketballLetGoalOddsWidget,
  BasketballOverUnderOddsWidget,
} from '#/match_detail_basketball/odds/let_goal_over_under_odds.tsx'
import { BasketballOpOddsWidget } from '#/match_detail_basketball/odds/op_odds.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'

const { asian, overUnder, europe } = OddsType

/**
 * Every kind offered in the tab needs an entry here, since the chosen kind is used as the key
 * without a fallback.
 */
const views = {
  [asian]: BasketballLetGoalOddsWidget,
  [overUnder]: BasketballOverUnderOddsWidget,
  [europe]: BasketballOpOddsWidget,
}

/** The tab with the odds of all bookmakers on a match, and how they changed. */
export function BasketballOddsTrendWidget() {
  const texts = useTexts(basketballOddsTexts)
  // The page can open the tab on a certain kind. The handicap odds are the default when it names
  // none.
  const { defaultOddsType = asian } = useMatchPage()
  return (
    <OddsTab
      kinds={[
        [asian, texts.maDeBaTabLetGoal],
        [europe, texts.maDeBaTabWinLoss],
        [overUnder, texts.maDeBaTabTotal],
      ]}
      initialKind={defaultOddsType}
    >
      {(type) => {
        // The capital letter matters: JSX would take a lowercase name for an HTML element.
        const View = views[type]
        return <View />
      }}
    </OddsTab>
  )
}
