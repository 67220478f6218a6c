/*
 * Builds the single section with the lottery's odds from the odds content, which is loaded apart
 * from the analysis page. The switch and the widget share the bloc's display type, so a choice in
 * one shows in the other.
 */
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { OddsSection } from '#/match_detail/analysis/analysis_tab.tsx'
import { toBasketballJcOddsModel } from '#/match_detail_basketball/analysis/basketball_jc_odds_model.ts'
import {
  BasketballJcOddsWidget,
  JcOddsTypeSwitch,
} from '#/match_detail_basketball/analysis/basketball_jc_odds_widget.tsx'
import type { BasketballMatchDetailAnalysisBloc } from '#/match_detail_basketball/analysis/basketball_match_detail_analysis_bloc.ts'

/** The section with the lottery's odds. */
export function useOddsSections(bloc: BasketballMatchDetailAnalysisBloc): Record<'jcOdds', OddsSection> {
  const odds = useSubject(bloc.load.odds.content)
  const model = odds && toBasketballJcOddsModel(odds)
  const type = bloc.jcOddsDisplayType
  // A model whose markets are all undefined still gets a body, but hasData is false. One market
  // that is present makes it true.
  return {
    jcOdds: {
      control: <JcOddsTypeSwitch type={type} />,
      hasData: model !== undefined && Object.values(model).some((market) => market !== undefined),
      body: model && <BasketballJcOddsWidget model={model} type={type} />,
      height: 90,
    },
  }
}
