/*
 * Shows how one bookmaker's odds on a match changed, with a tab for each kind of odds. The page
 * loads the header for the teams, the status and the quarter count, and shares one remote among
 * the tabs. Each tab creates a ChosenContent that fetches the changes for a chosen period. The
 * period switch depends on the quarter count, so it appears after the header has loaded, and it
 * corrects a period that this match doesn't offer.
 */
import { useEffect, useMemo } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { useMatchStatus } from '#/match/view/use_match_status.ts'
import { useMatchHeader } from '#/match_detail/header/use_match_header.ts'
import { minuteColumn, timeColumn } from '#/match_detail/odds/change_columns.tsx'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import { OddsChangePage, OddsChanges } from '#/match_detail/odds/odds_change_page.tsx'
import type { OddsChangeColumns } from '#/match_detail/odds/odds_change_table.tsx'
import { plainLineLook } from '#/match_detail/odds/odds_look.ts'
import type { OddsMatch } from '#/match_detail/odds/odds_match_header.tsx'
import { useCompanyName } from '#/match_detail/odds/use_company_name.ts'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { basketballMatchSport } from '#/match_detail_basketball/basketball_match_sport.ts'
import type {
  BasketballMatchDetailHeaderModel,
  BasketballMatchDetailHeaderTeamModel,
} from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { halfTimeScore } from '#/match_detail_basketball/header/half_time_score.ts'
import { teamPictureUrl } from '#/match_detail_basketball/header/use_basketball_teams.ts'
import { basketballOddsTexts } from '#/match_detail_basketball/intl/basketball_odds_texts.ts'
import { basketballPageTexts } from '#/match_detail_basketball/intl/basketball_page_texts.ts'
import { toOddsDetailsItemModel } from '#/match_detail_basketball/odds/odds_models.ts'
import { requestedPart, usePlayPeriods } from '#/match_detail_basketball/odds/play_periods.ts'
import { BasketballOddsRemote } from '#/match_detail_basketball/service/basketball_odds_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { PlayPeriod } from '#/pages/type/play_period.ts'

/**
 * Everything but the match id may be missing. The page then opens with the handicap odds of the
 * whole match, and the request carries an undefined companyId.
 */
interface Props {
  matchId: number
  oddsType?: OddsType
  companyId?: number
  initialPlayPeriod?: PlayPeriod
}

const { asian, overUnder, europe } = OddsType

/** A page with the changes of one bookmaker's odds on a match. */
export function OddsDetailsPage({
  matchId,
  companyId,
  oddsType = asian,
  initialPlayPeriod = PlayPeriod.full,
}: Props) {
  const texts = useTexts(basketballOddsTexts)
  const company = useCompanyName(companyId)
  // Undefined until the header has loaded. The page passes on no match until then, but the tabs
  // don't wait for it.
  const header = useSubject(useMatchHeader(basketballMatchSport, matchId).header)
  const status = useMatchStatus({
    sportsType: SportsType.basketball,
    matchState: header?.status,
    leagueId: header?.leagueId,
  })
  // Created here and not in the tabs, so that all three use the same remote.
  const remote = useBloc((it) => new BasketballOddsRemote(HttpService.createHttpClient(it)))
  return (
    <OddsChangePage
      title={`${company}${texts.maDeBaOddsDetailsTitle}`}
      match={header && { ...toOddsMatch(header), status }}
      tabs={[
        [asian, texts.maDeBaTabLetGoal],
        [overUnder, texts.maDeBaTabTotal],
        [europe, texts.maDeBaTabWinLoss],
      ]}
      initialTab={oddsType}
    >
      {(type) => (
        <Changes
          remote={remote}
          matchId={matchId}
          companyId={companyId}
          type={type}
          initialPeriod={type === europe ? PlayPeriod.full : initialPlayPeriod}
          quarterCount={header?.quarterCount}
        />
      )}
    </OddsChangePage>
  )
}

/**
 * Leaves out the live status text, which needs a hook; the page adds it to the result.
 */
function toOddsMatch(header: BasketballMatchDetailHeaderModel): OddsMatch {
  const { status } = header
  // Any status other than notStarted counts as begun, a cancelled match included if it has a
  // status of its own. Before the start, the scores are undefined, so a 0 from the server isn't
  // passed on as a score.
  const hasBegun = status !== BasketballMatchStatus.notStarted
  const sideOf = (team: BasketballMatchDetailHeaderTeamModel) => ({
    name: team.name,
    place: team.orderName,
    picture: teamPictureUrl(team.logo),
    score: hasBegun ? team.score : undefined,
  })
  return {
    home: sideOf(header.homeTeam),
    away: sideOf(header.awayTeam),
    halfTimeScore: hasBegun ? halfTimeScore(header) : undefined,
    leagueName: header.leagueName,
    matchTime: header.matchTime,
  }
}

interface ChangesProps extends Pick<Props, 'matchId' | 'companyId'> {
  remote: BasketballOddsRemote
  type: OddsType
  /**
   * Used just as the starting value of the bloc. For europe the page passes the whole match
   * whatever the link asked for, since that tab has no switch to change it.
   */
  initialPeriod: PlayPeriod
  /** Undefined until the header has loaded. Until then the user can't choose a period. */
  quarterCount: number | undefined
}

function Changes({ remote, matchId, companyId, type, initialPeriod, quarterCount }: ChangesProps) {
  // The period is the only thing that varies between the requests of this bloc. Match, kind and
  // bookmaker are taken from the props when the bloc is created.
  const bloc = useBloc(
    () =>
      new ChosenContent(initialPeriod, async (period: PlayPeriod) => {
        // The fields of requestedPart are sent as they are, unlike in the requests for the list of
        // bookmakers, which turn the half into a number.
        const reply = await remote.fetchOddsDetails(matchId, type, { companyId, ...requestedPart(period) })
        return dataOrThrow(reply).detailList.map(toOddsDetailsItemModel)
      }),
  )
  // Compares with undefined and not for truth, so a loaded quarter count of 0 still brings the
  // switch.
  const hasPeriods = type !== europe && quarterCount !== undefined
  return (
    <OddsChanges
      bloc={bloc}
      columns={useColumns(type)}
      control={hasPeriods && <PeriodSwitch bloc={bloc} quarterCount={quarterCount} />}
    />
  )
}

/**
 * Asks for just the two members that the switch uses, so the type of the content doesn't matter
 * here.
 */
interface SwitchProps {
  bloc: Pick<ChosenContent<PlayPeriod, unknown>, 'chosen' | 'choose'>
  quarterCount: number
}

/**
 * Besides offering the periods, it checks the chosen one. That check needs the quarter count,
 * which is why it sits here and not where the bloc is created.
 */
function PeriodSwitch({ bloc, quarterCount }: SwitchProps) {
  const { maDeBaOddsDetailsTime } = useTexts(basketballOddsTexts)
  const periods = usePlayPeriods(quarterCount)
  const chosen = useSubject(bloc.chosen)
  // The starting period comes from a link that may have been made without knowing the quarter
  // count, so it can be absent from this list.
  const isOffered = periods.some(([period]) => period === chosen)
  // The choice is changed in an effect because it updates a subject that components read, which
  // must not happen during a render. Falling back to the whole match relies on that period being
  // in the list; the check then passes and the effect does nothing more.
  useEffect(() => {
    if (!isOffered) bloc.choose(PlayPeriod.full)
  }, [isOffered, bloc])
  return (
    <SectionSwitch label={maDeBaOddsDetailsTime} choices={periods} value={chosen} onChanged={bloc.choose} />
  )
}

/**
 * Puts the minute and the score before the prices and the time of the change after them.
 */
function useColumns(type: OddsType): OddsChangeColumns<OddsChangeModel> {
  const texts = useTexts(basketballOddsTexts)
  const { maDeBaMatchNowOddsClosed } = useTexts(basketballPageTexts)
  // The columns are built again when the language's texts or the kind of odds change, and stay the
  // same object otherwise.
  return useMemo(() => {
    const {
      maDeBaOddsDetailsHome: home,
      maDeBaOddsDetailsAway: away,
      maDeBaOddsDetailsHandicap: line,
    } = texts
    // The titles must match the places of the look in number and order. Odds on the winner have
    // two places, home and away, while the other kinds have the line between the two prices.
    const titles = {
      [asian]: [home, line, away],
      [overUnder]: [texts.maDeBaOddsDetailsOver, line, texts.maDeBaOddsDetailsUnder],
      [europe]: [home, away],
    }
    return {
      before: [
        minuteColumn(texts.maDeBaOddsDetailsTime),
        { title: texts.maDeBaOddsDetailsScore, cell: ({ score }) => score },
      ],
      look: type === europe ? { places: ['home', 'away'] } : plainLineLook,
      titles: titles[type],
      share: 3,
      closed: maDeBaMatchNowOddsClosed,
      after: [timeColumn(texts.maDeBaOddsDetailsChange)],
    }
  }, [texts, maDeBaMatchNowOddsClosed, type])
}
