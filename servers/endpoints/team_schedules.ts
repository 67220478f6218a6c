/*
 * Lists a team's matches page by page for football and basketball. One shared function picks the
 * page, names the teams and adds scores and betting lines, while each endpoint supplies its
 * analysed sport and a way to read a match that isn't over. The endpoints then only rearrange the
 * lines into the fields of their own message. The lines are always ordered with the whole match at
 * index 0 and the first half at index 1, which both endpoints rely on.
 */
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import { VqLqTeamScheduleInfoSchema } from '#/match_detail_basketball/protos/team_pb.ts'
import { VqMyTeamScheduleSchema } from '#/match_detail_football/protos/team_pb.ts'
import { type AnalysedSport, crownId, settled } from '../analysis/analysed_sport.ts'
import { analysedBasketball } from '../basketball/analysed_basketball.ts'
import { type MatchMoment, matchMoment } from '../basketball/match_moment.ts'
import { analysedFootball } from '../football/analysed_football.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { bytes, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import type { Fixture } from '../season/calendar.ts'
import { FootballStatus } from '../season/football_match.ts'
import { inLanguage } from '../season/names.ts'
import { opensBefore } from '../season/odds.ts'
import { teamSchedule } from '../season/team_schedule.ts'

/** The "state" that asks for matches that are over. Only the basketball request has it. */
const played = '2'

/** All matches of a team, page by page. */
export default endpoints(({ football, basketball, clock }) => {
  function footballMoment(fixture: Fixture): MatchMoment {
    const { status, goals, halfGoals } = football.state(fixture, clock.now)
    // Without a score the row shows empty text instead of 0.
    if (status === FootballStatus.notStarted) return { status }
    // During the first half there is no half-time score yet.
    return { status, score: goals, half: status === FootballStatus.firstHalf ? undefined : halfGoals }
  }

  /**
   * How a match ended against the lines, for the whole match and for its first half. Before the end, the lines have no
   * result.
   */
  function linesOf(analysed: AnalysedSport, fixture: Fixture, teamId: number, lang: string) {
    const { now } = clock
    if (analysed.sport.hadEnded(fixture, now)) return settled(analysed, fixture, teamId, lang)
    // Too long before the start there are no lines. The empty lists make the endpoints' lookups at
    // 0 and 1 undefined, so those fields stay unset.
    if (fixture.startsAt - now > opensBefore) return { letgoal: [], ou: [] }
    // Kind 0 is the whole match and kind 1 the first half. The empty result marks lines that
    // aren't decided.
    const parts = [0, 1].map((kind) => ({ kind, ...analysed.lines(fixture, crownId, now, kind), result: '' }))
    return {
      letgoal: parts.map(({ handicap, ...part }) => ({ ...part, panKou: handicap })),
      ou: parts.map(({ total, ...part }) => ({ ...part, panKou: total })),
    }
  }

  // Knows nothing of a particular sport: names, scores and lines come from "analysed", and the
  // state of an unfinished match from "momentOf".
  function page(
    analysed: AnalysedSport,
    momentOf: (fixture: Fixture) => MatchMoment,
    { query }: ServerRequest,
  ) {
    const { calendar } = analysed.sport
    const { lang = '' } = query
    const teamId = Number(query.teamId)
    // The borders of the page are given as match ids and are turned into fixtures for
    // teamSchedule.
    const [before, after] = [query.before, query.after].map((id) => calendar.fixture(Number(id)))
    // An absent or unreadable year becomes NaN and then undefined, which means that no year was
    // chosen.
    const year = Number(query.year) || undefined
    const schedule = teamSchedule(
      calendar,
      { teamId, year, before, after, isPast: query.state === played },
      clock.now,
    )
    const { matches, hasEarlier, hasLater, years } = schedule
    const rows = matches.map((fixture) => {
      const { id, competition, homeId, awayId, startsAt } = fixture
      // An old match needs only its result, which saves computing its whole course.
      const [score, half] = analysed.sport.hadEnded(fixture, clock.now) ? analysed.scores(fixture) : []
      // A finished match gets the status -1 here. For others the list above is empty, so the score
      // is undefined and momentOf is asked.
      const moment = score ? { status: -1, score, half } : momentOf(fixture)
      // Only a missing score becomes empty text. A score of 0 is kept and written as "0".
      return {
        sclassId: competition.id,
        sclassName: inLanguage(competition.shortName, lang),
        homeTeamId: homeId,
        homeTeamName: inLanguage(analysed.teamName(homeId), lang),
        guestTeamId: awayId,
        guestTeamName: inLanguage(analysed.teamName(awayId), lang),
        scheduleId: id,
        matchTime: timestampFromMs(startsAt),
        state: moment.status,
        homeScore: `${moment.score?.[0] ?? ''}`,
        guestScore: `${moment.score?.[1] ?? ''}`,
        homeHalfScore: `${moment.half?.[0] ?? ''}`,
        guestHalfScore: `${moment.half?.[1] ?? ''}`,
        lines: linesOf(analysed, fixture, teamId, lang),
      }
    })
    // The flags are ready pieces of a query: if the first match has the id 812, the earlier page
    // is "before=812". They fit the "before" and "after" that this function reads.
    return {
      rows,
      prevPageFlag: hasEarlier ? `before=${matches[0]?.id}` : undefined,
      nextPageFlag: hasLater ? `after=${matches.at(-1)?.id}` : undefined,
      // Only the first page lists the years.
      years: before || after ? [] : years,
    }
  }

  return [
    get('pcf', '/bfmatch/api/team/schedules/v1', (request) => {
      const { rows, ...rest } = page(analysedFootball(football), footballMoment, request)
      // Football sends each line as a nested message, so the entries are handed over whole.
      const scheduleInfos = rows.map(({ lines: { letgoal, ou }, ...row }) => ({
        ...row,
        sclassNameShort: row.sclassName,
        letGoal: letgoal[0],
        letGoalHalf: letgoal[1],
        ou: ou[0],
        ouHalf: ou[1],
      }))
      return bytes(written(VqMyTeamScheduleSchema, { ...rest, scheduleInfos }))
    }),

    get('pcf', '/bfmatch/api/team/lq/schedules/v3', (request) => {
      // The wrapper gives matchMoment its sport and the present time, so that it fits the
      // one-argument form that page calls.
      const { rows, ...rest } = page(
        analysedBasketball(basketball),
        (fixture) => matchMoment(basketball, fixture, clock.now),
        request,
      )
      // Basketball has flat fields instead, so each line is split into its value and its result.
      const scheduleInfos = rows.map(({ lines: { letgoal, ou }, ...row }) => ({
        ...row,
        letGoalF: letgoal[0]?.panKou,
        letgoalResult: letgoal[0]?.result,
        letGoalHalfF: letgoal[1]?.panKou,
        letgoalHalfResult: letgoal[1]?.result,
        totalScoreF: ou[0]?.panKou,
        totalResult: ou[0]?.result,
        totalScoreHalfF: ou[1]?.panKou,
        totalHalfResult: ou[1]?.result,
      }))
      return bytes(written(VqLqTeamScheduleInfoSchema, { ...rest, scheduleInfos }))
    }),
  ]
})
