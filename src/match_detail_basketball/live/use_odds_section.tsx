/*
 * Builds the live odds section: a switch between two bookmakers and, below it, one table for the
 * whole match and one for the first half. The switch writes the choice to the bloc, and the body
 * reads the bloc's odds and chosen bookmaker. Both parts subscribe on their own, so the section
 * hook itself doesn't depend on the odds.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { basketballSectionTexts } from '#/match_detail_basketball/intl/basketball_section_texts.ts'
import type { BasketballMatchDetailMatchNowBloc } from '#/match_detail_basketball/live/basketball_match_detail_match_now_bloc.ts'
import { BasketballMatchNowOddsWidget } from '#/match_detail_basketball/live/basketball_match_now_odds_widget.tsx'
import { BasketballNowOddsCompanyType } from '#/match_detail_basketball/live/basketball_now_odds_company_type.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** The height of the odds on the whole match and its first half in pixels. */
const height = 182

/** The section with the live odds. It stays when the chosen bookmaker has none, because another one may have some. */
export const useOddsSection = (bloc: BasketballMatchDetailMatchNowBloc): MatchSection =>
  useLiveSection(
    bloc.now,
    { control: <CompanySwitch bloc={bloc} />, hasData: true, body: <Odds bloc={bloc} /> },
    height,
  )

/**
 * Offers two of the bookmakers in the enum. The marked choice comes from the bloc and not from
 * local state.
 */
function CompanySwitch({ bloc }: { bloc: BasketballMatchDetailMatchNowBloc }) {
  const texts = useTexts(basketballLiveTexts)
  const { showResultMessage } = usePrompt()
  return (
    <SectionSwitch
      label={useTexts(basketballSectionTexts).maDeBaMatchNowOddsTitle}
      choices={[
        [BasketballNowOddsCompanyType.crown, texts.maDeBaEventLetGoalCompanyTypeSb],
        [BasketballNowOddsCompanyType.bet365, texts.maDeBaEventLetGoalCompanyTypebet365],
      ]}
      value={useSubject(bloc.oddsCompanyType)}
      onChanged={async (company) => {
        // The bloc's answer is awaited because a change can fail. A Failure is shown as a message,
        // and any other result needs none, as the subjects carry the new values.
        const result = await bloc.setOddsCompanyType(company)
        if (result instanceof Failure) showResultMessage(result)
      }}
    />
  )
}

function Odds({ bloc }: { bloc: BasketballMatchDetailMatchNowBloc }) {
  const odds = useSubject(bloc.odds)
  // The tables put this id into their links, so a tap opens the changes of the bookmaker chosen
  // here.
  const companyId = useSubject(bloc.oddsCompanyType)
  // Two empty lists give a single notice. Undefined odds skip it and show both tables with empty
  // cells. If just one list is empty, its table renders nothing and the other remains.
  if (odds && odds.full.length + odds.half.length === 0) return <NoData />
  return (
    <>
      <BasketballMatchNowOddsWidget odds={odds?.full} matchId={bloc.matchId} companyId={companyId} />
      <BasketballMatchNowOddsWidget odds={odds?.half} matchId={bloc.matchId} companyId={companyId} isHalf />
    </>
  )
}
