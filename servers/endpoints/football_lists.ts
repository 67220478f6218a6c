/*
 * Writes the live list as text: one section for the leagues and one for the matches. The feed of
 * changes sends shorter records of the matches that changed since clock.newsSince. Both take the
 * fields that vary during play from one function, so a list and a later change agree on what is
 * shown and what is held back. The same list also serves lottery games and matches asked for by
 * number.
 */
import { chinaTime } from '../clock.ts'
import { explain } from '../football/explain.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { text } from '../http/reply.ts'
import { record, records, sections } from '../http/text_feed.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { countries } from '../season/countries.ts'
import { hasOfficialLineup } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { FootballStatus } from '../season/football_match.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { footballLines } from '../season/odds.ts'
import { chance } from '../season/random.ts'

/**
 * The value of "kind" in the address that asks for hot leagues only. It shares its number range
 * with the lottery games, so no game can be reached under it.
 */
const hotList = 1

const international: Names = ['国际赛事', '國際賽事', 'International']

/** The live lists with their changes, and single matches by their numbers. */
export default endpoints(({ football, clock }) => {
  // A competition without a country gets country 0. Index -1 then finds no country, and the name
  // falls back to the one for international events.
  const leagueRecord = (
    { shortName, fullName, id, isHot, countryId = 0, color }: Competition,
    lang: string,
  ) =>
    record(8, {
      0: inLanguage(shortName, lang),
      1: id,
      2: isHot,
      3: inLanguage(fullName, lang),
      4: countryId,
      5: inLanguage(countries[countryId - 1]?.names ?? international, lang),
      6: countryId,
      7: color,
    })

  /** The fields that change during a match. The list and the feed of changes have them in the same order. */
  function liveFields(fixture: Fixture, lang: string) {
    // One state feeds all fields, so that status, goals and corners belong together. A match made
    // odd gets fixed values for its goals and "explain" instead, even before it begins.
    const state = football.state(fixture, clock.now)
    const { status, halfStart, goals, halfGoals, reds, yellows, corners, decision, addedTime } = state
    // A missing halfStart is the sign that the match hasn't begun. Goals and corners are then left
    // undefined, not shown as 0-0.
    const hasBegun = halfStart !== undefined
    // Once play has begun, every status except the first half counts as past it, so the half-time
    // score stays visible to the end.
    const isHalfOver = hasBegun && status !== FootballStatus.firstHalf
    // A hidden pair still has two entries, because callers read [0] and [1] without a check.
    const shown = (pair: readonly number[], isShown: boolean) => (isShown ? pair : [undefined, undefined])
    return {
      status,
      halfStart: hasBegun ? chinaTime(halfStart) : '',
      goals: football.isOdd(fixture) ? ['1e999', -1] : shown(goals, hasBegun),
      halfGoals: shown(halfGoals, isHalfOver),
      reds,
      yellows,
      corners: shown(corners, hasBegun),
      hasCorners: hasBegun,
      explain: football.isOdd(fixture) ? '90,1-1;;;;constructor' : explain(football, fixture, state),
      decision: decision && inLanguage(decision, lang),
      addedTime,
    }
  }

  // The keys are positions in the record, and the first argument is one more than the highest of
  // them. Positions left out here, such as 17, are given no value, and the later fields keep their
  // places.
  function matchRecord(fixture: Fixture, lang: string, game: number): string {
    const { id, competition, startsAt, homeId, awayId } = fixture
    const live = liveFields(fixture, lang)
    // Lines are worked out only when the teams are known. Otherwise both names are undefined and
    // fields 15 and 31 have no value.
    const { handicap, total } = hasTeams(fixture) ? footballLines(fixture) : {}
    // The number depends on the game, so the same match can differ from list to list. Without a
    // number, field 16 has no value and fields 45 and 46 are false.
    const lotteryNumber = football.lottery.numberOf(fixture, game)
    return record(54, {
      0: id,
      1: competition.id,
      2: live.status,
      3: chinaTime(startsAt),
      4: live.halfStart,
      5: inLanguage(footballTeamName(homeId), lang),
      6: inLanguage(footballTeamName(awayId), lang),
      7: live.goals[0],
      8: live.goals[1],
      9: live.halfGoals[0],
      10: live.halfGoals[1],
      11: live.reds[0],
      12: live.reds[1],
      13: live.yellows[0],
      14: live.yellows[1],
      15: handicap,
      16: lotteryNumber && inLanguage(lotteryNumber, lang),
      18: hasOfficialLineup(football.lineup(fixture, clock.now)),
      19: football.rankingText(homeId, fixture, lang, clock.now),
      20: football.rankingText(awayId, fixture, lang, clock.now),
      21: live.explain,
      25: live.corners[0],
      26: live.corners[1],
      27: live.hasCorners,
      31: total,
      33: competition.countryId ?? 0,
      34: football.hasAnimation(fixture),
      36: competition.isHot,
      37: live.decision,
      38: live.addedTime,
      39: homeId,
      40: awayId,
      45: lotteryNumber !== undefined && chance(2, id) < 0.3,
      46: lotteryNumber !== undefined && chance(3, id) < 0.3,
      53: football.videoFlags(fixture),
    })
  }

  // Positions differ from those in the full list: the home goals are field 7 there and field 4
  // here. A new live field needs its own position in each record.
  function changeRecord(fixture: Fixture, lang: string): string {
    const live = liveFields(fixture, lang)
    return record(22, {
      0: fixture.id,
      1: live.status,
      2: chinaTime(fixture.startsAt),
      3: live.halfStart,
      4: live.goals[0],
      5: live.goals[1],
      6: live.halfGoals[0],
      7: live.halfGoals[1],
      8: live.reds[0],
      9: live.reds[1],
      10: live.yellows[0],
      11: live.yellows[1],
      12: 0,
      13: live.explain,
      14: live.corners[0],
      15: live.corners[1],
      16: live.hasCorners,
      20: live.decision,
      21: live.addedTime,
    })
  }

  // Lists that don't belong to a lottery game use the numbers of LotteryGame.sports.
  function list(fixtures: readonly Fixture[], lang: string, game: number = LotteryGame.sports): string {
    // The set keeps one entry for each competition object, in the order of first appearance, so
    // ten matches of two leagues give two league records. It is filled before asTold, which thus
    // affects the match records only.
    const leagues = new Set(fixtures.map(({ competition }) => competition))
    return sections(
      records([...leagues].map((league) => leagueRecord(league, lang))),
      records(football.asTold(fixtures).map((fixture) => matchRecord(fixture, lang, game))),
    )
  }

  const changes = (lang: string) => {
    // The window runs from clock.newsSince to now, and matches without a change in it are left
    // out.
    const changed = football
      .live(clock.now)
      .filter((fixture) => football.hasChanged(fixture, clock.newsSince, clock.now))
    return text(records(football.asTold(changed).map((fixture) => changeRecord(fixture, lang))))
  }

  return [
    get('txt', '/phone/schedule_:lang_:kind.txt', ({ params: { lang = '0', kind } }) => {
      // 0 asks for all live matches and 1 for the hot ones. Any other number is passed on as a
      // lottery game.
      const game = Number(kind)
      const today = football.live(clock.now)
      if (game === 0) return text(list(today, lang))
      if (game === hotList)
        return text(
          list(
            today.filter(({ competition }) => competition.isHot),
            lang,
          ),
        )
      const chosen = football.liveInGame(game, clock.now)
      // A list of the lottery begins with its date, since matches are numbered anew each day.
      return text(sections(chinaTime(clock.now).slice(0, 8), list(chosen, lang, game)))
    }),
    get('txt', '/phone/livechange.txt', () => changes('0')),
    get('txt', '/phone/livechange_en.txt', () => changes('4')),
    post('apk', '/phone/schedule.aspx', ({ form: { lang = '0', matchids = '' } }) =>
      text(sections('', list(football.calendar.fixtures(matchids), lang))),
    ),
  ]
})
