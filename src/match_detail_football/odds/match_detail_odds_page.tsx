import { useTexts } from '#/core/intl/texts.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { OddsTab } from '#/match_detail/odds/odds_tab.tsx'
import { footballOddsTexts } from '#/match_detail_football/intl/football_odds_texts.ts'
import { GeneralOdds } from '#/match_detail_football/odds/general_odds.tsx'
import { LetGoalOverUnderOdds } from '#/match_detail_football/odds/let_goal_over_under_odds.tsx'
import { OpOdds } from '#/match_detail_football/odds/op_odds.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'

enum MatchDetailsOddsTabType {
  asian = 1,
  overUnder = 2,
  europe = 3,
  kelly = 4,
  other = 5,
}
const { asian, overUnder, europe, kelly, other } = MatchDetailsOddsTabType

const views = {
  [asian]: () => <LetGoalOverUnderOdds type={OddsType.asian} />,
  [overUnder]: () => <LetGoalOverUnderOdds type={OddsType.overUnder} />,
  [europe]: () => <OpOdds />,
  [kelly]: () => <OpOdds isKelly />,
  [other]: GeneralOdds,
}

/** The tab for a kind of odds in an address. The first tabs have the same numbers as the kinds. */
const tabOf = (type: OddsType) => type as number as MatchDetailsOddsTabType

/** The tab with the odds of all bookmakers on a match, and how they changed. */
export function MatchDetailOddsPage() {
  const texts = useTexts(footballOddsTexts)
  const { defaultOddsType = OddsType.asian } = useMatchPage()
  return (
    <OddsTab
      kinds={[
        [asian, texts.maDeFoOddsKindLetGoal],
        [overUnder, texts.maDeFoOddsKindOverUnder],
        [europe, texts.maDeFoOddsKindOp],
        [kelly, texts.maDeFoOddsKindKelly],
        [other, texts.maDeFoOddsKindGeneral],
      ]}
      initialKind={tabOf(defaultOddsType)}
    >
      {(type) => {
        const View = views[type]
        return <View />
      }}
    </OddsTab>
  )
}
