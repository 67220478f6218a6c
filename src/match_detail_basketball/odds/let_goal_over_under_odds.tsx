/*
 * Shows the handicap and the over/under odds of all bookmakers with the history of a line. Both
 * widgets create a LineOddsBloc through the same hook, which gets its data from a source built on
 * the basketball remote. The source turns the chosen period into request fields, sends the request
 * and maps the reply to the shared odds models. The handicap widget lets the user change the
 * period, while the over/under widget has no switch and shows the whole match.
 */
import { useMemo } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { dayAndTimeColumn } from '#/match_detail/odds/change_columns.tsx'
import { LineOdds } from '#/match_detail/odds/line_odds.tsx'
import { LineOddsBloc, type LineOddsSource } from '#/match_detail/odds/line_odds_bloc.ts'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import { OddsChangeTable } from '#/match_detail/odds/odds_change_table.tsx'
import { type OddsLook, plainLineLook } from '#/match_detail/odds/odds_look.ts'
import { OddsFilter, useOddsRefresh } from '#/match_detail/odds/odds_tab.tsx'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { basketballOddsTexts } from '#/match_detail_basketball/intl/basketball_odds_texts.ts'
import { toLetGoalOverUnderOddsModel, toOddsDetailModel } from '#/match_detail_basketball/odds/odds_models.ts'
import { requestedPart, usePlayPeriods } from '#/match_detail_basketball/odds/play_periods.ts'
import { BasketballOddsRemote } from '#/match_detail_basketball/service/basketball_odds_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { PlayPeriod } from '#/pages/type/play_period.ts'

/**
 * Both looks are constants of the module, so they stay the same objects across renders. The memo
 * in Lines relies on that.
 */
const handicap: OddsLook = { ...plainLineLook, lineShare: 10 / 3, comparesDistance: true }
const total: OddsLook = { ...plainLineLook, lineShare: 8 / 3 }

/** The odds with a handicap, for the whole match or a part of it. */
export function BasketballLetGoalOddsWidget() {
  const { maDeBaOddsDetailsTime } = useTexts(basketballOddsTexts)
  const { header } = useMatchPage<BasketballMatchDetailHeaderModel>()
  // Before the header has loaded there is no quarter count, and the periods are worked out for 0.
  // Selecting this one field avoids a render for other changes of the header.
  const periods = usePlayPeriods(useSelected(header, (match) => match?.quarterCount) ?? 0)
  const bloc = useLineOdds(OddsType.asian)
  // The filter of the bloc is the period, so the chosen value in companies is what the switch has
  // to mark.
  const period = useSubject(bloc.companies.chosen)
  return (
    <OddsFilter
      filter={
        <SectionSwitch
          label={maDeBaOddsDetailsTime}
          choices={periods}
          value={period}
          onChanged={bloc.setFilter}
        />
      }
    >
      <Lines bloc={bloc} look={handicap} />
    </OddsFilter>
  )
}

export const BasketballOverUnderOddsWidget = () => (
  <Lines bloc={useLineOdds(OddsType.overUnder)} look={total} />
)

type Bloc = LineOddsBloc<PlayPeriod, OddsChangeModel>

/**
 * Creates the remote first because the source of the bloc closes over it. Each widget that calls
 * this hook has a bloc of its own, starting with the whole match. The refresh of the odds tab is
 * connected to that bloc.
 */
function useLineOdds(type: LineOddsType): Bloc {
  const { matchId } = useMatchPage()
  const remote = useBloc((it) => new BasketballOddsRemote(HttpService.createHttpClient(it)))
  const bloc = useBloc(() => new LineOddsBloc(sourceOf(remote, matchId, type), PlayPeriod.full))
  useOddsRefresh(bloc.companies, bloc.refresh)
  return bloc
}

/**
 * Adapts the remote to the two requests that LineOddsBloc makes. It keeps no state: the period
 * arrives as an argument with each call.
 */
const sourceOf = (
  remote: BasketballOddsRemote,
  matchId: number,
  type: LineOddsType,
): LineOddsSource<PlayPeriod, OddsChangeModel> => ({
  async companies(period) {
    // Goes through partOf, as the history does, so that a line's history covers the same part of
    // the match as the list it was opened from.
    const reply = await remote.fetchLetGoalOverUnder(matchId, type, partOf(period))
    return dataOrThrow(reply).companies.map(toLetGoalOverUnderOddsModel)
  },
  async history(oddsId, period) {
    // The id is that of one line, not of the bookmaker, as a bookmaker can have several lines.
    const reply = await remote.fetchLetGoalOverUnderDetail(matchId, oddsId, type, partOf(period))
    return dataOrThrow(reply).details.map(toOddsDetailModel)
  },
})

/**
 * The part of the match in the form that these requests need. The requests for a bookmaker's history use another form
 * for the first half.
 */
function partOf(period: PlayPeriod) {
  const { isHalf, section } = requestedPart(period)
  // The result has either half or section, never both. Without a section, a first half becomes {
  // half: 1 } and anything else { half: 0 }; with one, isHalf is dropped.
  return section === undefined ? { half: Number(isHalf) } : { section }
}

function Lines({ bloc, look }: { bloc: Bloc; look: OddsLook }) {
  // Keeps the same columns object until the look changes, so the table isn't handed a new one on
  // each render.
  const columns = useMemo(() => ({ look, after: [dayAndTimeColumn], share: 1 }), [look])
  return (
    <LineOdds bloc={bloc} look={look}>
      {(changes) => <OddsChangeTable columns={columns} changes={changes} rowHeight={30} />}
    </LineOdds>
  )
}
