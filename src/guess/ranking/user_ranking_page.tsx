/*
 * Shows ranking tabs and a checkbox above a stack that holds one ranking widget per tab. The
 * chosen tab and the checkbox are local state, and both flow down as props, so the ranking is
 * requested with just these values and the sport from the parent. One list of types feeds the
 * control and the stack, which keeps tabs and pages in step. The React keys decide when loaded
 * predictors are thrown away.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { rankingTexts } from '#/guess/intl/ranking_texts.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { UserRankingWidget } from '#/guess/ranking/user_ranking_widget.tsx'
import { RankingType } from '#/guess/type/ranking_type.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import styles from './user_ranking_page.module.css'

/**
 * The order here is the order of the tabs and of the pages. The initial state below has to be one
 * of these values.
 */
const types = [
  RankingType.winRateWeek,
  RankingType.winRateMonth,
  RankingType.winRateSeason,
  RankingType.seriesWin,
  RankingType.popularity,
]

/** The tab 排榜 of the game: the best predictors of a sport. */
export function UserRankingPage({ sportsType }: { sportsType: SportsType }) {
  const texts = useTexts(rankingTexts)
  const { gusUserListOnlyDisplayTodayHasGuess } = useTexts(rowTexts)
  const [type, setType] = useState(RankingType.winRateWeek)
  const [hasGuess, setHasGuess] = useState(false)
  // A Record over the whole type makes the type checker demand a title for each ranking.
  const titles: Readonly<Record<RankingType, string>> = {
    [RankingType.winRateWeek]: texts.gusUserRankingTabWinRateWeek,
    [RankingType.winRateMonth]: texts.gusUserRankingTabWinRateMonth,
    [RankingType.winRateSeason]: texts.gusUserRankingTabWinRateSeason,
    [RankingType.seriesWin]: texts.gusUserRankingTabSeriesWin,
    [RankingType.popularity]: texts.gusUserRankingTabPopularity,
  }
  // A new sport changes the key of the stack and remounts its pages. Ticking the checkbox changes
  // only the inner key, from "false" to "true", so the ranking starts afresh while the stack
  // stays.
  return (
    <div className={styles.page}>
      <div className={styles.bar}>
        <SegmentedControl
          segments={types}
          value={type}
          onChanged={setType}
          titleBuilder={(it) => titles[it]}
          look="outlined"
          className={styles.types}
        />
        <TitleCheckbox
          title={gusUserListOnlyDisplayTodayHasGuess}
          value={hasGuess}
          onChanged={setHasGuess}
          isCompact
        />
      </div>
      <LazyIndexedStack key={sportsType} pages={types} value={type}>
        {(it) => (
          <UserRankingWidget key={`${hasGuess}`} type={it} sportsType={sportsType} hasGuess={hasGuess} />
        )}
      </LazyIndexedStack>
    </div>
  )
}
