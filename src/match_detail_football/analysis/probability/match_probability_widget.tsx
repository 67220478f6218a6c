/*
 * Shows a block for each bookmaker with the shares of win, draw and loss for the chosen leagues
 * and number of matches, and a link to the page with the matches themselves. The data comes in
 * complete through the props, and the two switches only change which part of it is shown. The
 * leagues decide which lines and bookmakers appear, while the count is passed on to
 * `ProbabilityShares`, which picks the statistic.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { FilterRow } from '#/match_detail/analysis/filter_controls.tsx'
import { TeamTitleBar } from '#/match_detail/analysis/team_title_bar.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import type { ProbabilityData } from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import {
  MatchProbabilityKind,
  ProbabilityOddsType,
  StatisticCount,
} from '#/match_detail_football/analysis/probability/match_probability_types.ts'
import { ProbabilityShares } from '#/match_detail_football/analysis/probability/probability_shares.tsx'
import { ProbabilitySwitch } from '#/match_detail_football/analysis/probability/probability_switch.tsx'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import { FootballMatchProbability } from '#/pages/match_detail_football.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './match_probability_widget.module.css'

const { all, five } = MatchProbabilityKind
const { letGoal, ou, euro } = ProbabilityOddsType
const { ten, twenty } = StatisticCount

interface Props {
  data: readonly ProbabilityData[]
}

/** How earlier matches with the same odds as this match ended. */
export function MatchProbabilityWidget({ data }: Props) {
  const { maDeFoMatchProbabilityClickShowMore } = useTexts(footballAnalysisTexts)
  // Needed only for the link, which opens the detail page of the same match.
  const { matchId } = useMatchPage()
  const [kind, setKind] = useState(all)
  const [count, setCount] = useState(ten)
  // Gives each bookmaker up to three lines, in the order let goal, over/under, euro, whatever the
  // order in the reply. Bookmakers without a line for the chosen leagues are left out, so no title
  // stands above an empty block.
  const companies = data
    .map(({ companyId, companyName, typeDatas }) => ({
      companyId,
      companyName,
      lines: [letGoal, ou, euro].flatMap((type) => {
        // The first entry that fits both choices is taken. Entries whose kind or type is undefined
        // never fit, since both sides are compared with real members.
        const found = typeDatas.find((it) => it.kind === kind && it.oddsType === type)
        // `flatMap` flattens the empty array away, so a missing type leaves no gap. If only the
        // euro odds are there for the chosen leagues, `lines` has one element.
        return found ? { type, statistics: found.probStatistics } : []
      }),
    }))
    .filter(({ lines }) => lines.length > 0)
  // The switches and the link stay when there is no data, so that the reader can still go back to
  // the other leagues.
  return (
    <>
      <FilterRow>
        <ProbabilitySwitch
          choices={[all, five]}
          textOf={MatchProbabilityKind.text}
          value={kind}
          onChanged={setKind}
        />
        <ProbabilitySwitch
          choices={[ten, twenty]}
          textOf={StatisticCount.text}
          value={count}
          onChanged={setCount}
        />
      </FilterRow>
      {companies.length === 0 && <NoData />}
      {companies.map(({ companyId, companyName, lines }) => (
        <section key={companyId}>
          <TeamTitleBar>{companyName}</TeamTitleBar>
          {lines.map(({ type, statistics }) => (
            <p key={type} className={styles.line}>
              <span className={styles.type}>{ProbabilityOddsType.text(type)}</span>
              <ProbabilityShares type={type} statistics={statistics} count={count} />
            </p>
          ))}
        </section>
      ))}
      <PageLink className={styles.link} page={new FootballMatchProbability({ matchId })}>
        {maDeFoMatchProbabilityClickShowMore}
      </PageLink>
    </>
  )
}
