/*
 * Puts together the handicap, total and corner sections of the live tab from the odds held by the
 * bloc. Each section says whether it has data and what to draw, and the two on goals add a switch
 * for the bookmaker. The switch writes its choice to the same `EventLineOdds` that the section's
 * table reads, so the two stay in step without state here.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useHasRows } from '#/match_detail/live/use_has_rows.ts'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import { footballSectionTexts } from '#/match_detail_football/intl/football_section_texts.ts'
import type { MatchDetailEventBloc } from '#/match_detail_football/live/match_detail_event_bloc.ts'
import { CornerOdds } from '#/match_detail_football/live/odds/corner_odds.tsx'
import { FootballEventOddsCompanyType } from '#/match_detail_football/live/odds/event_odds_model.ts'
import { GoalOdds } from '#/match_detail_football/live/odds/goal_odds.tsx'
import type { EventLineOdds } from '#/match_detail_football/live/odds/match_odds.ts'
import type { FootballEventDataType } from '#/match_detail_football/sections/football_sections.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

type Sections = Pick<Record<FootballEventDataType, MatchSection>, 'handicap' | 'overUnder' | 'corner'>

/**
 * This is a hook and calls others even inside the object it returns. They have to run in the same
 * order on each render, so none of them may be moved behind a condition.
 */
export function useOddsSections({ odds, matchId }: MatchDetailEventBloc): Sections {
  const { handicap, overUnder, cornerHandicap, cornerTotal } = odds
  const titles = useTexts(footballSectionTexts)
  // Both hooks are called up here because `||` would skip the second one whenever the first gave
  // true.
  const hasCornerHandicap = useHasRows(cornerHandicap)
  const hasCornerTotal = useHasRows(cornerTotal)
  // The sections on goals go by `isOffered`, not by the rows of the chosen bookmaker. If only the
  // other bookmaker has odds, the section still has data and the user can switch to it. The corner
  // section has no control, as its bookmaker is fixed.
  return {
    handicap: {
      control: <CompanySwitch odds={handicap} label={titles.maDeFoEventLetGoalOddsTitle} />,
      hasData: useSubject(handicap.isOffered),
      body: <GoalOdds odds={handicap} type={OddsType.asian} matchId={matchId} />,
    },
    overUnder: {
      control: <CompanySwitch odds={overUnder} label={titles.maDeFoEventOverUnderOddsTitle} />,
      hasData: useSubject(overUnder.isOffered),
      body: <GoalOdds odds={overUnder} type={OddsType.overUnder} matchId={matchId} />,
    },
    corner: {
      hasData: hasCornerHandicap || hasCornerTotal,
      body: <CornerOdds odds={odds} matchId={matchId} />,
    },
  }
}

/**
 * Serves both lines on goals, with the same bookmaker names for each.
 */
function CompanySwitch({ odds, label }: { odds: EventLineOdds; label: string }) {
  const texts = useTexts(footballLiveTexts)
  return (
    <SectionSwitch
      label={label}
      choices={[
        [FootballEventOddsCompanyType.sb, texts.maDeFoEventLetGoalCompanyTypeSb],
        [FootballEventOddsCompanyType.bet365, texts.maDeFoEventLetGoalCompanyTypebet365],
      ]}
      value={useSubject(odds.company.chosen)}
      onChanged={odds.chooseCompany}
    />
  )
}
