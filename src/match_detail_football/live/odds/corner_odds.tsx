/*
 * Draws two tables of corner odds, one for the handicap and one for the total, each under its own
 * title. The rows come from the corner subjects of `MatchOdds`, which hold a single bookmaker's
 * odds, so there is no switch here. A tap on a row opens a page built from the match, the kind of
 * line and that bookmaker.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import { FootballEventOddsCompanyType } from '#/match_detail_football/live/odds/event_odds_model.ts'
import { EventOddsTable } from '#/match_detail_football/live/odds/event_odds_table.tsx'
import type { MatchOdds } from '#/match_detail_football/live/odds/match_odds.ts'
import { FootballCornerOddsDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import styles from './odds_section.module.css'

/**
 * Has to name the bookmaker that `MatchOdds` picks for corners, or the page would open on other
 * odds than the table shows. This is 8, while the enum's own number is 1.
 */
const companyId = FootballEventOddsCompanyType.companyId(FootballEventOddsCompanyType.bet365)
/** The odds on corners change often, and few users look for more than the latest. */
const shownChanges = 5

/**
 * Declared outside the component so that it stays the same function. The table builds its columns
 * anew when this changes.
 */
const writeLine = (corners: number) => DoubleExt.formatFromFractionDigits(corners)

interface Props {
  odds: MatchOdds
  matchId: number
}

export const CornerOdds = (props: Props) => (
  <>
    <CornerLine type={OddsType.asian} {...props} />
    <CornerLine type={OddsType.overUnder} {...props} />
  </>
)

function CornerLine({ type, odds, matchId }: Props & { type: LineOddsType }) {
  const texts = useTexts(footballLiveTexts)
  const companyName = texts.maDeFoEventLetGoalCompanyTypebet365
  const details = useMemo(
    () => new FootballCornerOddsDetail({ matchId, oddsType: type, companyId, companyName }),
    [matchId, type, companyName],
  )
  // Any type but `asian` gets the title and rows of the total.
  const [title, rows] =
    type === OddsType.asian
      ? [texts.maDeFoEventCornerLetGoalSubTitle, odds.cornerHandicap]
      : [texts.maDeFoEventCornerOverUnderSubTitle, odds.cornerTotal]
  return (
    <>
      <h3 className={styles.title}>{title}</h3>
      <EventOddsTable odds={rows} writeLine={writeLine} details={details} limit={shownChanges} />
    </>
  )
}
