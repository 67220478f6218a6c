/*
 * Prepares three odds sections from one answer, the odds content of the bloc. `useOddsSections`
 * converts each part of it, decides whether there is something to show and adds a height.
 * `CrownOdds` then writes the bookmaker rows, choosing label and look by the type of the odds.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { OddsSection } from '#/match_detail/analysis/analysis_tab.tsx'
import { OpeningOddsTable } from '#/match_detail/analysis/opening_odds_table.tsx'
import { Choice } from '#/match_detail/kept_choice.ts'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { figuresOf, latestOf, type Odds, openingOf } from '#/match_detail/odds/odds_look.ts'
import {
  type FootballAnalysisCrownOddsModel,
  FootballAnalysisCrownOddsType,
  toFootballAnalysisCrownOddsModels,
} from '#/match_detail_football/analysis/bookmaker_odds_model.ts'
import { toFootballJcOddsModel } from '#/match_detail_football/analysis/football_jc_odds_model.ts'
import { JcOdds, JcOddsDisplayType, JcOddsSwitch } from '#/match_detail_football/analysis/jc_odds.tsx'
import type { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import {
  type ProbabilityTypeData,
  toProbabilityData,
} from '#/match_detail_football/analysis/probability/match_probability_model.ts'
import { MatchProbabilityWidget } from '#/match_detail_football/analysis/probability/match_probability_widget.tsx'
import { footballAnalysisTexts } from '#/match_detail_football/intl/football_analysis_texts.ts'
import { useOddsLook } from '#/match_detail_football/odds/use_odds_look.ts'
import type { VqMatchProbabilityAnalysis } from '#/match_detail_football/protos/match_probability_pb.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const toCrownOdds = convertOnce(toFootballAnalysisCrownOddsModels)
const toJcOdds = convertOnce(toFootballJcOddsModel)
const toProbabilities = convertOnce(({ dataList }: VqMatchProbabilityAnalysis) =>
  dataList.map(toProbabilityData),
)

/**
 * Compares with undefined and not for truth, so a kind or type of 0 counts as known.
 */
const isKnown = ({ kind, oddsType }: ProbabilityTypeData) => kind !== undefined && oddsType !== undefined

/**
 * The sections with the odds of the bookmakers and the lottery, and with the results of earlier matches that had the
 * same odds.
 */
export function useOddsSections(
  bloc: MatchDetailAnalysisBloc,
): Record<'crownOdds' | 'jcOdds' | 'matchProbability', OddsSection> {
  const { sbOdds, jcOdds, probabilityDatas } = useSubject(bloc.load.odds.content) ?? {}
  // The initializer runs once per mount, and the switch and the body share the one `Choice`.
  // Creating it on each render would lose what the user picked.
  const [jcOddsType] = useState(() => new Choice(JcOddsDisplayType.spf))
  // Empty values stand in for absent parts, so the bodies can be built before the odds arrive,
  // while `hasData` stays false.
  const crownOdds = sbOdds ? toCrownOdds(sbOdds) : []
  const lotteryOdds = jcOdds ? toJcOdds(jcOdds) : {}
  const probabilities = probabilityDatas ? toProbabilities(probabilityDatas) : []
  // One defined group is enough for the lottery section. The probabilities need more than entries:
  // a list in which no entry has both its kind and its odds type counts as no data.
  return {
    crownOdds: { hasData: crownOdds.length > 0, body: <CrownOdds odds={crownOdds} />, height: 90 },
    jcOdds: {
      control: <JcOddsSwitch type={jcOddsType} />,
      hasData: Object.values(lotteryOdds).some((group) => group !== undefined),
      body: <JcOdds odds={lotteryOdds} type={jcOddsType} />,
      height: 60,
    },
    matchProbability: {
      hasData: probabilities.some(({ typeDatas }) => typeDatas.some(isKnown)),
      body: <MatchProbabilityWidget data={probabilities} />,
      height: 380,
    },
  }
}

const { europe, handicap, overUnder } = FootballAnalysisCrownOddsType

function CrownOdds({ odds }: { odds: readonly FootballAnalysisCrownOddsModel[] }) {
  const texts = useTexts(footballAnalysisTexts)
  // The look is fetched for the three kinds on every render, even if `odds` is empty. React needs
  // the same hooks in the same order, and calling `useOddsLook` inside the `map` below would tie
  // their number to the rows.
  const kinds = {
    [europe]: { label: texts.maDeFoAnalysisCrownOddsTypeEurope, look: useOddsLook(OddsType.europe) },
    [handicap]: { label: texts.maDeFoAnalysisCrownOddsTypeHandicap, look: useOddsLook(OddsType.asian) },
    [overUnder]: { label: texts.maDeFoAnalysisCrownOddsTypeOverUnder, look: useOddsLook(OddsType.overUnder) },
  }
  const rows = odds.map((it) => {
    const { label, look } = kinds[it.type]
    // The parameter hides the list of the same name: here `odds` is one set of figures, the
    // opening or the latest.
    const cells = (odds: Odds) => figuresOf(odds, look).map(({ text }) => text)
    // Both sets go through the same look, so their cells are written alike and can be compared.
    return { label, first: cells(openingOf(it)), live: cells(latestOf(it)) }
  })
  return <OpeningOddsTable rows={rows} />
}
