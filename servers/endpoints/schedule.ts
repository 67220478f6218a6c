/*
 * Answers the schedule requests for football and basketball, and the football filter by
 * conditions. A day request takes the fixtures between two times from the calendar, optionally
 * keeps those of one lottery game, and then writes either the competitions to choose from or the
 * matches themselves. Scores, rankings and odds are computed for the clock's present time on each
 * request, so nothing is stored here. The condition filter works on live matches instead of a day
 * and returns only match ids under each option.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  BasketballDateLeagues_Kind,
  BasketballDateLeaguesSchema,
  type BasketballDateSchedules_MatchSchema,
  BasketballDateSchedulesSchema,
  type BasketballLeagueSchema,
} from '#/match_score_basketball/protos/match_score_basketball_pb.ts'
import {
  ConditionFilterSchema,
  DateLeaguesSchema,
  type DateSchedules_MatchSchema,
  DateSchedulesSchema,
  type LeagueSchema,
} from '#/match_score_football/protos/match_score_football_pb.ts'
import { seconds } from '../analysis/analysed_sport.ts'
import { counted } from '../counted.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { BasketballStatus } from '../season/basketball_match.ts'
import { type Fixture, hasTeams, type Pair } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { countries } from '../season/countries.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { FootballStatus } from '../season/football_match.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage, type Names } from '../season/names.ts'
import {
  basketballOdds,
  footballLines,
  footballOdds,
  hasListedOdds,
  lotteryOdds,
  type Market,
} from '../season/odds.ts'
import { chance } from '../season/random.ts'
import type { Sport } from '../season/sport.ts'

/**
 * A match carries its teams' rankings in all of these languages at once, unlike names, which are
 * written only in the language of the request.
 */
const languages = [0, 1, 2, 4]

/** The odds on a market with a line. The line stands in the field for the price of a draw. */
const withLine = ({ line, home, away }: Market) => ({ homeOdds: home, drawOdds: line, awayOdds: away })

/** The matches of any day, and the choices that narrow the football lists. */
export default endpoints(({ football, basketball, clock }) => {
  // Builds an object from language code to ranking text. A team without a ranking gets empty text
  // under each code, so no key is missing.
  const rankings = (sport: Pick<Sport<never, never>, 'rankingText'>, teamId: number, fixture: Fixture) =>
    Object.fromEntries(
      languages.map((lang) => [lang, sport.rankingText(teamId, fixture, String(lang), clock.now) ?? '']),
    )

  // Gives pairs of a competition and the number of its fixtures, which the league lists and the
  // basketball counts are built from.
  const competitionsOf = (fixtures: readonly Fixture[]) =>
    counted(fixtures.map(({ competition }) => competition))

  /** Whether a match belongs to this game of the lottery. Without a game, every match does. */
  const inGame =
    (sport: typeof football | typeof basketball, game: number | undefined) => (fixture: Fixture) =>
      game === undefined || sport.lottery.numberOf(fixture, game) !== undefined

  // The query gives seconds, the calendar wants milliseconds: 1000 becomes 1000000.
  const footballDay = ({ query }: ServerRequest) =>
    football.calendar.between(Number(query.beginTime) * 1000, Number(query.endTime) * 1000)

  // The position in the counted list becomes "sort", so the order of competitionsOf is the order
  // that the app is told.
  const footballLeagues = (
    fixtures: readonly Fixture[],
    lang: string,
  ): MessageInitShape<typeof LeagueSchema>[] =>
    competitionsOf(fixtures).map(([{ id, shortName, fullName, isHot, color }, count], sort) => ({
      id,
      shortName: inLanguage(shortName, lang),
      fullName: inLanguage(fullName, lang),
      isLevel1: isHot,
      ifShow: true,
      color,
      count,
      sort,
    }))

  function footballMatch(
    fixture: Fixture,
    lang: string,
    companyId: number,
  ): MessageInitShape<typeof DateSchedules_MatchSchema> {
    const { id, competition, startsAt, homeId, awayId } = fixture
    const state = football.state(fixture, clock.now)
    const { status, halfStart, goals, halfGoals, reds, yellows, corners } = state
    // The half-time score is sent only once the first half is over. Before the start halfStart is
    // undefined, and during the first half the status rules it out.
    const isHalfOver = halfStart !== undefined && status !== FootballStatus.firstHalf
    // The side picks the entry of each pair in the state: 0 is home and 1 is away. Corners are
    // empty text until the match has started, so that "0" means a started match without corners.
    const team = (teamId: number, side: 0 | 1) => ({
      id: teamId,
      name: inLanguage(footballTeamName(teamId), lang),
      score: goals[side],
      halfScore: isHalfOver ? halfGoals[side] : undefined,
      redCardNumber: reds[side],
      yellowCardNumber: yellows[side],
      cornerKicksNumber: halfStart === undefined ? '' : String(corners[side]),
      rankStr: rankings(football, teamId, fixture),
    })
    // A match outside this lottery game has no number. The undefined value passes through each
    // "&&" below and leaves all lottery fields unset.
    const number = football.lottery.numberOf(fixture, LotteryGame.sports)
    const lottery = number && lotteryOdds(fixture, clock.now)
    // An absent "companyid" arrives as NaN, which isn't above 0, so the match is sent without a
    // bookmaker's odds.
    const odds =
      companyId > 0 && hasListedOdds(fixture)
        ? footballOdds(football, fixture, companyId, clock.now)
        : undefined
    // A start time of 0 means that play hasn't begun. Matches of hot competitions have an
    // animation without a draw by chance, the others only if their draw is below 0.5.
    return {
      id,
      leagueId: competition.id,
      countryId: competition.countryId ?? 0,
      matchState: status,
      matchTime: seconds(startsAt),
      startTime: halfStart === undefined ? 0n : seconds(halfStart),
      homeTeam: team(homeId, 0),
      guestTeam: team(awayId, 1),
      lotteryNumber: number && inLanguage(number, lang),
      isLiveAnimation: competition.isHot || chance(1, id) < 0.5,
      isHdVideo: competition.isHot,
      isJcSingle1: number && chance(2, id) < 0.3,
      isJcSingle2: number && chance(3, id) < 0.3,
      asian: odds && withLine(odds.handicap),
      ou: odds && withLine(odds.total),
      euro: odds && { homeOdds: odds.result.home, drawOdds: odds.result.draw, awayOdds: odds.result.away },
      jcWl: lottery && {
        homeOdds: lottery.result.home,
        drawOdds: lottery.result.draw,
        awayOdds: lottery.result.away,
      },
      jcSf: lottery && {
        polyGoal: lottery.handicap.line,
        homeOdds: lottery.handicap.home,
        drawOdds: lottery.handicap.draw,
        awayOdds: lottery.handicap.away,
      },
    }
  }

  /** The games of the lottery by their place in `DateLeagues_Kind`, which queries use too. */
  const dayGames = [undefined, LotteryGame.pool, LotteryGame.sports, LotteryGame.single]

  // One address serves two replies: with "leagueList" the competitions for each kind, otherwise
  // the matches with their leagues and countries.
  function footballSchedules(request: ServerRequest) {
    const { lang = '0', kind, companyid, leagueList } = request.query
    const day = footballDay(request)
    if (leagueList) {
      // The index in dayGames is written as the kind, so the order of that array is part of the
      // protocol. Index 0 has no game and lists the whole day.
      const leaguesInKind = dayGames.map((game, leagueKind) => ({
        kind: leagueKind,
        leagues: footballLeagues(day.filter(inGame(football, game)), lang),
      }))
      return envelope(written(DateLeaguesSchema, { leaguesInKind }))
    }
    // An absent or unknown kind finds no entry and therefore keeps all matches. Kind 2, for
    // example, keeps those with a number in LotteryGame.sports.
    const fixtures = day.filter(inGame(football, dayGames[Number(kind)]))
    // A competition without a country contributes an empty list, which flatMap drops, and the set
    // leaves each country once.
    const countryIds = new Set(fixtures.flatMap(({ competition }) => competition.countryId ?? []))
    // Leagues and countries come from the same narrowed fixtures as the matches, so none is listed
    // without a match. Country ids count from 1, so id 5 is found at countries[4].
    const schedules = written(DateSchedulesSchema, {
      matches: fixtures.map((fixture) => footballMatch(fixture, lang, Number(companyid))),
      leagues: footballLeagues(fixtures, lang),
      countries: [...countryIds].map((id) => ({
        id,
        name: inLanguage(countries[id - 1]!.names, lang),
        sort: id,
      })),
    })
    return envelope(schedules)
  }

  // An option of the filter: its title in the app's languages and the test that a match must pass.
  type Condition = readonly [title: Names, isMet: (fixture: Fixture) => boolean]

  // Makes the same two options for either side. The tests read the clock when they run, not when
  // this list is built, so the list can be built once.
  const ranked = (side: 'homeId' | 'awayId'): Condition[] => {
    const isAt = (isWanted: (ranking: number, teams: number) => boolean) => (fixture: Fixture) => {
      const ranking = football.ranking(fixture[side], fixture, clock.now)
      // A team without a ranking meets neither option.
      return ranking !== undefined && isWanted(ranking, fixture.competition.teamIds.length)
    }
    // In a competition of 20 teams the bottom three are those ranked above 17, so 18, 19 and 20.
    // With fewer than six teams one team can meet both options.
    return [
      [['前三名', '前三名', 'Top 3'], isAt((ranking) => ranking <= 3)],
      [['后三名', '後三名', 'Bottom 3'], isAt((ranking, teams) => ranking > teams - 3)],
    ]
  }
  // A positive handicap means that the home side gives goals. The options leave gaps: a handicap
  // of 0.5 or a total of 2.5 meets none of them.
  const conditions: readonly (readonly [title: Names, options: readonly Condition[]])[] = [
    [['主队排名', '主隊排名', 'Home rank'], ranked('homeId')],
    [['客队排名', '客隊排名', 'Away rank'], ranked('awayId')],
    [
      ['让球', '讓球', 'Handicap'],
      [
        [['主让一球起', '主讓一球起', 'Home -1'], (fixture) => footballLines(fixture).handicap >= 1],
        [['平手', '平手', 'Level'], (fixture) => footballLines(fixture).handicap === 0],
        [['客让一球起', '客讓一球起', 'Away -1'], (fixture) => footballLines(fixture).handicap <= -1],
      ],
    ],
    [
      ['总进球', '總進球', 'Goals'],
      [
        [['三球起', '三球起', '3 or more'], (fixture) => footballLines(fixture).total >= 3],
        [['两球内', '兩球內', '2 or fewer'], (fixture) => footballLines(fixture).total <= 2],
      ],
    ],
  ]

  function conditionFilter({ query: { lang = '0', mt } }: ServerRequest) {
    // An "mt" that matches no game gives undefined, and then the filter covers all live matches.
    const game = Object.values(LotteryGame).find((it) => it === Number(mt))
    // Fixtures without teams go first, because the ranking conditions look up a team of each
    // match.
    const fixtures = (game ? football.liveInGame(game, clock.now) : football.live(clock.now)).filter(hasTeams)
    // Each option is tested on its own, so a match can appear under several. An option that no
    // match meets stays in the list with no matches.
    const filter = written(ConditionFilterSchema, {
      itemFilters: conditions.map(([title, options]) => ({
        title: inLanguage(title, lang),
        options: options.map(([option, isMet]) => ({
          title: inLanguage(option, lang),
          matches: fixtures.filter(isMet).map(({ id }) => ({ id })),
        })),
      })),
    })
    return envelope(filter)
  }

  // Shared by the league list and by each match, which carries its own league with the count of
  // that day.
  const basketballLeague = (
    { id, shortName, fullName, isHot, color }: Competition,
    lang: string,
    count: number,
  ): MessageInitShape<typeof BasketballLeagueSchema> => ({
    id,
    shortName: inLanguage(shortName, lang),
    fullName: inLanguage(fullName, lang),
    isLevel1: isHot,
    color,
    count,
  })

  function basketballMatch(
    fixture: Fixture,
    lang: string,
    companyId: number,
    count: number,
  ): MessageInitShape<typeof BasketballDateSchedules_MatchSchema> {
    const { id, competition, startsAt, homeId, awayId } = fixture
    // The match's remaining time is renamed to "left", since "clock" is already the server's clock
    // here and is still needed below.
    const { status, clock: left, score, quarters, overtime } = basketball.state(fixture, clock.now)
    const team = (teamId: number, side: 0 | 1) => {
      // A period that hasn't been played is undefined, and its score stays unset instead of
      // becoming 0.
      const points = (period: Pair | undefined) => period?.[side]
      return {
        id: teamId,
        name: inLanguage(basketballTeamName(teamId), lang),
        score: score[side],
        score1: points(quarters[0]),
        score2: points(quarters[1]),
        score3: points(quarters[2]),
        score4: points(quarters[3]),
        scoreOt: points(overtime),
        rank: rankings(basketball, teamId, fixture),
      }
    }
    const number = basketball.lottery.numberOf(fixture, LotteryGame.sports)
    // The lottery's odds use 0 in place of a company. The bookmakers' odds below need an id above
    // 0, so a request can't ask for these by "companyid".
    const lottery = number && basketballOdds(basketball, fixture, 0, clock.now)
    const odds =
      companyId > 0 && hasListedOdds(fixture)
        ? basketballOdds(basketball, fixture, companyId, clock.now)
        : undefined
    // The note about overtime appears only after the end. While overtime is being played, both
    // texts are empty.
    const isDecidedLate = status === BasketballStatus.ended && overtime !== undefined
    // The lottery's handicap changes its sign: a line of 5.5 is sent as -5.5. There is no draw in
    // basketball, so the results have prices for two sides only.
    return {
      id,
      league: basketballLeague(competition, lang, count),
      matchState: status,
      matchTime: seconds(startsAt),
      remainTime: left,
      homeTeam: team(homeId, 0),
      awayTeam: team(awayId, 1),
      textLive: isDecidedLate ? '加时决出胜负' : '',
      textLiveEn: isDecidedLate ? 'Decided in overtime' : '',
      matchLotteryId: number && inLanguage(number, lang),
      singleMap: number && { 0: chance(3, id) < 0.3, 1: chance(2, id) < 0.3 },
      asian: odds && withLine(odds.handicap),
      ou: odds && withLine(odds.total),
      euro: odds && { homeOdds: odds.result.home, awayOdds: odds.result.away },
      // Bookmakers write the points that the home side gives, the lottery those that it gets.
      jcRf: lottery && withLine({ ...lottery.handicap, line: -lottery.handicap.line! }),
      jcOu: lottery && withLine(lottery.total),
      jcWl: lottery && { homeOdds: lottery.result.home, awayOdds: lottery.result.away },
    }
  }

  function basketballSchedules({ query }: ServerRequest) {
    const { lang = '0', begintime, endtime, companyid, datatype, kind } = query
    // As in football, the query's seconds become milliseconds.
    const day = basketball.calendar.between(Number(begintime) * 1000, Number(endtime) * 1000)
    const ofLottery = day.filter(inGame(basketball, LotteryGame.sports))
    // Any non-empty "datatype" asks for the competitions alone. Both kinds are then sent together,
    // and "kind" isn't looked at.
    if (datatype) {
      const { ALL, JING_CAI } = BasketballDateLeagues_Kind
      const kinds = [
        [ALL, day],
        [JING_CAI, ofLottery],
      ] as const
      const leagueList = kinds.map(([leagueKind, fixtures]) => ({
        kind: leagueKind,
        leagues: competitionsOf(fixtures).map(([competition, count]) =>
          basketballLeague(competition, lang, count),
        ),
      }))
      return envelope(written(BasketballDateLeaguesSchema, { leagueList }))
    }
    // Only "1" narrows the list to the lottery. Any other value, or none, gives the whole day.
    const fixtures = kind === '1' ? ofLottery : day
    // The map is keyed by the competition object itself and built from the very fixtures that are
    // written below, so the lookup for each match finds a count.
    const counts = new Map(competitionsOf(fixtures))
    const schedules = written(BasketballDateSchedulesSchema, {
      matches: fixtures.map((fixture) =>
        basketballMatch(fixture, lang, Number(companyid), counts.get(fixture.competition)!),
      ),
    })
    return envelope(schedules)
  }

  return [
    get('apk', '/phone/scheduleByDate.aspx', footballSchedules),
    get('apk', '/Phone/RefreshAspx/MatchConditionFilter.aspx', conditionFilter),
    get('apk', '/phone/basketball/lqschedulebydate.aspx', basketballSchedules),
  ]
})
