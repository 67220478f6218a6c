/*
 * Shows a page of four tabs on corners: two list the changes of a bookmaker's odds, and two show
 * trends. The header with both teams' corners comes from a live bloc and is independent of the
 * chosen tab. A change list goes from the remote through `ChosenContent` to `OddsChanges`, which
 * draws it with columns built from translated, comma-separated titles. The header, lists and
 * trends share one remote.
 */
import { useMemo } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { minuteColumn, timeColumn } from '#/match_detail/odds/change_columns.tsx'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import { OddsChangePage, OddsChanges } from '#/match_detail/odds/odds_change_page.tsx'
import type { OddsChangeColumns } from '#/match_detail/odds/odds_change_table.tsx'
import { plainLineLook } from '#/match_detail/odds/odds_look.ts'
import type { OddsMatch } from '#/match_detail/odds/odds_match_header.tsx'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { cornerOddsTexts } from '#/match_detail_football/intl/corner_odds_texts.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import { oddsDetailTexts } from '#/match_detail_football/intl/odds_detail_texts.ts'
import {
  type FootballCornerOddsDetailItemModel,
  FootballCornerOddsType,
  toFootballCornerOddsDetailItemModel,
} from '#/match_detail_football/odds/corner_odds_models.ts'
import { CornerTrend } from '#/match_detail_football/odds/corner_trend.tsx'
import { CornersBloc } from '#/match_detail_football/odds/corners_bloc.ts'
import { FootballOddsDetailRemote } from '#/match_detail_football/service/football_odds_detail_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

interface Props {
  matchId: number
  /**
   * Only picks the first tab. Any kind other than `overUnder` opens the handicap tab, and a trend
   * tab is never the first.
   */
  oddsType: OddsType
  companyId?: number
  companyName?: string
}

const { asian, overUnder } = OddsType

/**
 * The trends are named by strings, so they can't clash with a kind of odds. Once both strings are
 * ruled out, TypeScript narrows the tab to `LineOddsType`, and it can be passed on as the type of
 * the request.
 */
type Tab = LineOddsType | 'handicapTrend' | 'totalTrend'

/** A page with the changes of one bookmaker's odds on corners, and with both teams' results against such odds. */
export function FootballCornerOddsDetailPage({ matchId, oddsType, companyId, companyName = '' }: Props) {
  const texts = useTexts(cornerOddsTexts)
  // Made here rather than in each tab, because the header needs it too, whichever tab is open.
  const remote = useBloc((it) => new FootballOddsDetailRemote(HttpService.createHttpClient(it)))
  return (
    <OddsChangePage<Tab>
      title={texts.maDeFoCornerOddsDetailTitle(companyName)}
      match={useCorners(remote, matchId)}
      tabs={[
        [asian, texts.maDeFoCornerOddsDetailTypeCornerLetGoal],
        [overUnder, texts.maDeFoCornerOddsDetailTypeCornerTotal],
        ['handicapTrend', texts.maDeFoCornerOddsDetailTypeLetGoalTrend],
        ['totalTrend', texts.maDeFoCornerOddsDetailTypeTotalTrend],
      ]}
      initialTab={oddsType === overUnder ? overUnder : asian}
    >
      {(tab) =>
        tab === 'handicapTrend' || tab === 'totalTrend' ? (
          <CornerTrend remote={remote} matchId={matchId} type={tab === 'totalTrend' ? overUnder : asian} />
        ) : (
          <Changes remote={remote} matchId={matchId} companyId={companyId} type={tab} />
        )
      }
    </OddsChangePage>
  )
}

/** Both teams with their corners. Undefined until they have loaded. */
function useCorners(remote: FootballOddsDetailRemote, matchId: number): OddsMatch | undefined {
  const bloc = useBloc((it) => new CornersBloc(it, remote, matchId))
  useLiveRequests(bloc.live)
  const match = useSubject(bloc.corners)
  // Hooks must run on every render, so this one is called even before the match has loaded, with
  // an undefined state. That is why there is no early return above it.
  const status = useMatchStatus({ sportsType: SportsType.football, matchState: match?.matchState })
  return (
    match && {
      status,
      home: { name: match.homeTeam, score: match.homeCorner },
      away: { name: match.awayTeam, score: match.awayCorner },
    }
  )
}

interface ChangesProps extends Pick<Props, 'matchId' | 'companyId'> {
  remote: FootballOddsDetailRemote
  type: LineOddsType
}

function Changes({ remote, matchId, companyId, type }: ChangesProps) {
  const { languageType } = useService(IAppService)
  const bloc = useBloc(
    () =>
      new ChosenContent(type, async () => {
        // Read when the request is made, not when the component renders. Mandarin fills in while
        // the subject has no value.
        const language = languageType.value ?? LanguageType.mandarin
        const reply = await remote.fetchCornerOdds(language, matchId, type, companyId)
        // If `dataOrThrow` throws, the async function rejects, so a failed reply isn't passed on
        // as an empty list.
        return dataOrThrow(reply).detailList.map(toFootballCornerOddsDetailItemModel)
      }),
  )
  return <OddsChanges bloc={bloc} columns={useColumns(type)} />
}

/**
 * Builds the columns around the three odds. The titles are found by their position in translated
 * strings, so every translation must keep the number and order of its commas.
 */
function useColumns(type: LineOddsType) {
  const texts = useTexts(cornerOddsTexts)
  const { maDeFoSbOddsSubTitles } = useTexts(oddsDetailTexts)
  const { maDeFoOddsClosed } = useTexts(footballPageTexts)
  return useMemo<OddsChangeColumns<FootballCornerOddsDetailItemModel>>(() => {
    const [minute = '', score, home = '', line = '', away = '', change = ''] =
      texts.maDeFoCornerOddsDetailSubTitles.split(',')
    // The corner titles only name the sides of a handicap. The titles for over and under are
    // borrowed from the general odds page, where they stand third and seventh.
    const [, , over = '', , , , under = ''] = maDeFoSbOddsSubTitles.split(',')
    // Changes of these types show a mark in the score column. Any other type isn't in the map, so
    // its score is shown instead.
    const marks = new Map([
      [FootballCornerOddsType.initial, texts.maDeFoCornerOddsTypeInitial],
      [FootballCornerOddsType.early, texts.maDeFoCornerOddsTypeEarly],
      [FootballCornerOddsType.real, texts.maDeFoCornerOddsTypeReal],
    ])
    // Inside `cell`, `type` is the type of that one change and hides the outer `type`, which is
    // the kind of odds and picks the titles.
    return {
      before: [minuteColumn(minute), { title: score, cell: ({ type, score }) => marks.get(type) ?? score }],
      look: plainLineLook,
      titles: type === overUnder ? [over, line, under] : [home, line, away],
      closed: maDeFoOddsClosed,
      after: [timeColumn(change)],
    }
  }, [texts, maDeFoSbOddsSubTitles, maDeFoOddsClosed, type])
}
