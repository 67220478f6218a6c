/*
 * Shows the changes of one bookmaker's odds in six tabs: three kinds of odds, each for the whole
 * match and for the first half. A tab is a single number that holds both the kind and the period,
 * and it is split again before the request is made. The converted reply goes to the shared table
 * of changes, whose titles and look depend on the kind of odds.
 */
import { useMemo } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { minuteColumn, timeColumn } from '#/match_detail/odds/change_columns.tsx'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import { OddsChangePage, OddsChanges } from '#/match_detail/odds/odds_change_page.tsx'
import type { OddsChangeColumns } from '#/match_detail/odds/odds_change_table.tsx'
import { useCompanyName } from '#/match_detail/odds/use_company_name.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import { oddsDetailTexts } from '#/match_detail_football/intl/odds_detail_texts.ts'
import {
  type FootballSBOddsDetailModel,
  FootballSBOddsType,
  itemToFootballSBOddsDetailModel,
} from '#/match_detail_football/odds/line_odds_models.ts'
import { useOddsLook } from '#/match_detail_football/odds/use_odds_look.ts'
import { useOddsMatch } from '#/match_detail_football/odds/use_odds_match.ts'
import { FootballOddsDetailRemote } from '#/match_detail_football/service/football_odds_detail_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

interface Props {
  matchId: number
  /** Without it, the servers choose the bookmaker. */
  companyId?: number
  oddsType?: OddsType
  /**
   * Only decides which tab opens first. Afterwards the period follows from the tab.
   */
  isHalf?: boolean
}

/**
 * The tab numbers rely on these values: each must be above zero, and `europe` must be the largest.
 * Otherwise a tab for the first half could equal one for the whole match.
 */
const { asian, overUnder, europe } = OddsType

/** The tab for a kind of odds on the first half. These tabs come after those for the whole match. */
const halfTab = (type: OddsType) => type + europe

/** A page with the changes of one bookmaker's odds on a match. */
export function FootballSBOddsDetailPage({ matchId, companyId, oddsType = asian, isHalf }: Props) {
  const texts = useTexts(oddsDetailTexts)
  const company = useCompanyName(companyId)
  const remote = useBloc((it) => new FootballOddsDetailRemote(HttpService.createHttpClient(it)))
  return (
    <OddsChangePage
      title={`${company}${texts.maDeFoSbOddsTitle}`}
      match={useOddsMatch(matchId)}
      tabs={[
        [asian, texts.maDeFoSbOddsTypeLetGoalFull],
        [overUnder, texts.maDeFoSbOddsTypeOverUnderFull],
        [europe, texts.maDeFoSbOddsTypeEuropeFull],
        [halfTab(asian), texts.maDeFoSbOddsTypeLetGoalHalf],
        [halfTab(overUnder), texts.maDeFoSbOddsTypeOverUnderHalf],
        [halfTab(europe), texts.maDeFoSbOddsTypeEuropeHalf],
      ]}
      initialTab={isHalf ? halfTab(oddsType) : oddsType}
    >
      {(tab) => {
        // Undoes `halfTab`. If `europe` were 3 and `overUnder` 2, the half tab would be 5: above
        // 3, so it is a half, and 5 − 3 gives 2 again. A whole-match tab is at most `europe` and
        // stays as it is. This `isHalf` hides the prop of the same name.
        const isHalf = tab > europe
        const type = isHalf ? tab - europe : tab
        return <Changes remote={remote} matchId={matchId} companyId={companyId} type={type} isHalf={isHalf} />
      }}
    </OddsChangePage>
  )
}

interface ChangesProps extends Pick<Props, 'matchId' | 'companyId'> {
  remote: FootballOddsDetailRemote
  type: OddsType
  isHalf: boolean
}

/**
 * `bookmaker` collects the remaining props, `companyId` and `isHalf`, and goes to the remote as
 * one object. A prop added to `ChangesProps` would end up in it too, unless it is taken out here.
 */
function Changes({ remote, matchId, type, ...bookmaker }: ChangesProps) {
  const bloc = useBloc(
    () =>
      new ChosenContent(type, async () => {
        const { list } = dataOrThrow(await remote.fetchSBOddsDetail(matchId, type, bookmaker))
        return list.map(itemToFootballSBOddsDetailModel)
      }),
  )
  return <OddsChanges bloc={bloc} columns={useColumns(type)} />
}

function useColumns(type: OddsType) {
  const texts = useTexts(oddsDetailTexts)
  const { maDeFoOddsClosed } = useTexts(footballPageTexts)
  const look = useOddsLook(type)
  return useMemo<OddsChangeColumns<FootballSBOddsDetailModel>>(() => {
    // One translated string holds the titles for all kinds of odds, so each kind uses only some of
    // them. The order is fixed, and the page for corner odds reads the third and seventh title of
    // the same string.
    const [
      minute = '',
      score,
      over = '',
      home = '',
      draw = '',
      line = '',
      under = '',
      away = '',
      change = '',
    ] = texts.maDeFoSbOddsSubTitles.split(',')
    // Early and live changes show a mark in place of the score. Other types fall through to the
    // score itself.
    const marks = new Map([
      [FootballSBOddsType.early, texts.maDeFoSbOddsEarly],
      [FootballSBOddsType.live, texts.maDeFoSbOddsLive],
    ])
    // Each kind has three titles, in the order of the three odds in a row. The middle one is the
    // line, except for `europe`, where it is the draw.
    const titles = {
      [asian]: [home, line, away],
      [overUnder]: [over, line, under],
      [europe]: [home, draw, away],
    }
    return {
      before: [minuteColumn(minute), { title: score, cell: ({ type, score }) => marks.get(type) ?? score }],
      look,
      titles: titles[type],
      closed: maDeFoOddsClosed,
      after: [timeColumn(change)],
    }
  }, [texts, maDeFoOddsClosed, look, type])
}
