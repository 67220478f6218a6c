/*
 * Writes the live basketball lists, the feed of recent changes and the records of requested
 * matches as text with numbered fields. Both kinds of match record take their state from
 * liveFields, so a list and the changes that follow it agree. The field numbers differ between the
 * two, however, and a new value has to be placed in each separately.
 */
import { chinaTime } from '../clock.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { text } from '../http/reply.ts'
import { record, records, sections } from '../http/text_feed.ts'
import { basketballTeamName, collegeId } from '../season/basketball_competitions.ts'
import { BasketballStatus } from '../season/basketball_match.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { basketballLines } from '../season/odds.ts'
import { chance } from '../season/random.ts'

const overtimePlayed: Names = ['加时决出胜负', '加時決出勝負', 'Decided in overtime']

/** The live lists with their changes, and single matches by their numbers. */
export default endpoints(({ basketball, clock }) => {
  const leagueRecord = ({ shortName, id, isHot, color }: Competition, lang: string) =>
    record(4, { 0: inLanguage(shortName, lang), 1: id, 2: isHot, 3: color })

  /**
   * The state and the points of a running match. The points stand quarter by quarter, then those of all overtime, the
   * home side always first.
   */
  function liveFields(fixture: Fixture) {
    const { status, clock: left, score, quarters, overtime } = basketball.state(fixture, clock.now)
    // The first quarter has points as soon as the match has begun, so its presence tells a score
    // of 0:0 from a match still to come, whose score stays empty.
    const hasBegun = quarters[0] !== undefined
    return {
      status,
      // During a pause and after the end, the clock shows 00:00.
      left: left ?? (hasBegun ? '00:00' : ''),
      score: basketball.isOdd(fixture) ? ['1e999', -1] : hasBegun ? score : [undefined, undefined],
      periods: [...quarters, overtime].flatMap((period) => period ?? [undefined, undefined]),
      explain: status === BasketballStatus.ended && overtime ? overtimePlayed : undefined,
    }
  }

  // Gives a row of values consecutive field numbers. With five periods of two values each, a list
  // uses 15 to 24 and a change 6 to 15, so the home points of the third quarter stand in 19 and in
  // 10. Periods not yet played fill their two places with undefined, or later ones would move up.
  const fieldsFrom = (first: number, values: readonly (number | undefined)[]) =>
    Object.fromEntries(values.map((value, index) => [first + index, value]))

  function matchRecord(fixture: Fixture, lang: string): string {
    const { id, competition, startsAt, homeId, awayId } = fixture
    const live = liveFields(fixture)
    // Lines exist only when both teams are known. Otherwise the empty object leaves handicap and
    // total undefined.
    const { handicap, total } = hasTeams(fixture) ? basketballLines(fixture) : {}
    const lotteryNumber = basketball.lottery.numberOf(fixture, LotteryGame.sports)
    // These numbers are positions that the reader of the feed relies on. The ones missing here are
    // left without a value, so don't close the gaps.
    return record(45, {
      0: id,
      1: competition.id,
      3: chinaTime(startsAt),
      4: live.status,
      5: live.left,
      6: inLanguage(basketballTeamName(homeId), lang),
      7: inLanguage(basketballTeamName(awayId), lang),
      8: live.score[0],
      9: live.score[1],
      10: handicap,
      13: live.explain && inLanguage(live.explain, lang),
      14: lotteryNumber && inLanguage(lotteryNumber, lang),
      ...fieldsFrom(15, live.periods),
      25: competition.isHot,
      28: total,
      31: basketball.rankingText(homeId, fixture, lang, clock.now),
      32: basketball.rankingText(awayId, fixture, lang, clock.now),
      33: competition.id === collegeId ? 2 : 1,
      36: basketball.hasAnimation(fixture),
      37: homeId,
      38: awayId,
      41: lotteryNumber !== undefined && chance(2, id) < 0.3,
      42: lotteryNumber !== undefined && chance(3, id) < 0.3,
      44: basketball.videoFlags(fixture),
    })
  }

  // The short record for a match that is already in the app's list. It carries no names, teams or
  // language; the note on overtime is sent in simplified Chinese and in English, in two fields.
  function changeRecord(fixture: Fixture): string {
    const live = liveFields(fixture)
    const { handicap, total } = hasTeams(fixture) ? basketballLines(fixture) : {}
    return record(19, {
      0: fixture.id,
      1: live.status,
      2: live.left,
      3: live.score[0],
      4: live.score[1],
      5: live.explain?.[0],
      ...fieldsFrom(6, live.periods),
      16: handicap,
      17: live.explain?.[2],
      18: total,
    })
  }

  // The first section has each league of the given matches once, and the second has the matches,
  // which refer to it by number. Without a language, "0" is used.
  function list(fixtures: readonly Fixture[], lang = '0') {
    const leagues = new Set(fixtures.map(({ competition }) => competition))
    return text(
      sections(
        records([...leagues].map((league) => leagueRecord(league, lang))),
        records(basketball.asTold(fixtures).map((fixture) => matchRecord(fixture, lang))),
      ),
    )
  }

  return [
    get('txt', '/phone/lqscore/schedule_:lang_:kind.txt', ({ params: { lang, kind } }) => {
      const today = basketball.live(clock.now)
      // Kind 1 keeps the matches of hot leagues; other kinds get the whole day.
      return list(kind === '1' ? today.filter(({ competition }) => competition.isHot) : today, lang)
    }),
    get('txt', '/phone/lqscore/lqlivechange.txt', () => {
      // Takes the matches that changed between clock.newsSince and now, so a match without news is
      // missing from the feed.
      const changed = basketball
        .live(clock.now)
        .filter((fixture) => basketball.hasChanged(fixture, clock.newsSince, clock.now))
      return text(records(basketball.asTold(changed).map(changeRecord)))
    }),
    get('apk', '/phone/lqschedule.aspx', ({ query: { lang } }) =>
      list(basketball.liveInGame(LotteryGame.sports, clock.now), lang),
    ),
    post('apk', '/phone/lqschedule.aspx', ({ form: { lang, matchids = '' } }) =>
      list(basketball.calendar.fixtures(matchids), lang),
    ),
  ]
})
