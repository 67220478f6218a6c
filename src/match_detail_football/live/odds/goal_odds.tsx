/*
 * Draws the odds table for one kind of line, with a switch above it for the part of the match. The
 * choice is kept in `EventLineOdds`, not here: the switch calls `choosePeriod`, which publishes
 * the matching rows, and the table redraws from `odds.rows`. The bookmaker is only read here, to
 * build the page that a tap opens.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import {
  FootballEventOddsCompanyType,
  FootballMatchPeriodType,
} from '#/match_detail_football/live/odds/event_odds_model.ts'
import { EventOddsTable } from '#/match_detail_football/live/odds/event_odds_table.tsx'
import type { EventLineOdds } from '#/match_detail_football/live/odds/match_odds.ts'
import { useLineText } from '#/match_detail_football/view/use_line_text.ts'
import { FootballSBOddsDetail } from '#/pages/match_detail_football.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import styles from './odds_section.module.css'

const { full, half } = FootballMatchPeriodType

interface Props {
  odds: EventLineOdds
  type: LineOddsType
  matchId: number
}

export function GoalOdds({ odds, type, matchId }: Props) {
  const texts = useTexts(footballLiveTexts)
  const company = useSubject(odds.company.chosen)
  const period = useSubject(odds.period.chosen)
  // The table's tap handler depends on this object, so it is built anew only when the match, line
  // or a choice changes. With bet365 and the half chosen, it gets `companyId` 8 and `isHalf` true.
  const details = useMemo(() => {
    const companyId = FootballEventOddsCompanyType.companyId(company)
    return new FootballSBOddsDetail({ matchId, oddsType: type, companyId, isHalf: period === half })
  }, [matchId, type, company, period])
  // A part of the text keys below: 'LetGoal' leads to `maDeFoEventLetGoalFilterTypeFull`. It has
  // to match the names in `footballLiveTexts` exactly.
  const line = type === OddsType.asian ? 'LetGoal' : 'OverUnder'
  return (
    <>
      <div className={styles.periods}>
        <SectionSwitch
          label={texts[`maDeFoEvent${line}FilterTypeFull`]}
          choices={[
            [full, texts[`maDeFoEvent${line}FilterTypeFull`]],
            [half, texts[`maDeFoEvent${line}FilterTypeHalf`]],
          ]}
          value={period}
          onChanged={odds.choosePeriod}
        />
      </div>
      <EventOddsTable odds={odds.rows} writeLine={useLineText(type)} details={details} />
    </>
  )
}
