/*
 * Builds the header of a match's page for both sports, and answers two small questions about a
 * match: whether it has a briefing, and which teams and league it belongs to. The football header
 * is a text record in one language, which is part of its address. The basketball header is a
 * protobuf message with all three languages at once, so its address has none. Both are put
 * together on each request from the fixture and its state at the clock's present time.
 */
import { VqAnalysisHeaderSchema } from '#/match_detail_basketball/protos/header_pb.ts'
import { briefedMatches } from '../briefings/briefings.ts'
import { chinaTime } from '../clock.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { isInItsFolder } from '../http/match_folder.ts'
import { bytes, json, notFound, text, written } from '../http/reply.ts'
import { record } from '../http/text_feed.ts'
import { basketballTeamName, collegeId } from '../season/basketball_competitions.ts'
import type { Fixture } from '../season/calendar.ts'
import { hasOfficialLineup, hasPredictedLineup } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { FootballStatus } from '../season/football_match.ts'
import { inLanguage, languagesWithBig, type Names, placeName } from '../season/names.ts'
import { playOffStageNames } from '../season/play_offs.ts'
import { between, pick } from '../season/random.ts'

/**
 * Each entry has the order of Names: simplified, traditional, English.
 */
const skies: readonly Names[] = [
  ['晴', '晴', 'Clear'],
  ['多云', '多雲', 'Cloudy'],
  ['小雨', '小雨', 'Light rain'],
]

/**
 * The name of a match's round in all languages. Cups are tested first, so a cup match has an empty
 * name in every stage, as group matches do. Play-offs have the name of their stage. League rounds
 * are stored from zero, so round 0 reads "Round 1".
 */
function roundOf({ competition, round, stage }: Fixture): Names {
  if (competition.isCup || stage === 'group') return ['', '', '']
  if (stage !== 'league') return playOffStageNames[stage]
  return [`第${round + 1}轮`, `第${round + 1}輪`, `Round ${round + 1}`]
}

/**
 * The message takes names as bytes, so they are encoded before they go in.
 */
const utf8 = new TextEncoder()
const inAll = ([cn, hk, en]: Names) => ({ cn: utf8.encode(cn), hk: utf8.encode(hk), en: utf8.encode(en) })

/** The header of a match's page, and whether the page has the tab of briefings. */
export default endpoints(({ football, basketball, clock }) => {
  // Makes the text record. The keys are positions among its 76 places, so a value moved to another
  // key is read as something else.
  function footballHeader(fixture: Fixture, lang: string): string {
    const { id, competition, startsAt, homeId, awayId } = fixture
    const state = football.state(fixture, clock.now)
    // A match has begun once its state has a halfStart. Until then goals and corners are sent as
    // empty text, which keeps a match that hasn't begun apart from one that stands at 0 : 0. Cards
    // are sent as they are in both cases.
    const hasBegun = state.halfStart !== undefined
    // Half-time already counts here: any status but the first half, once the match has begun,
    // sends the goals of the first half in places 26 and 27.
    const isHalfOver = hasBegun && state.status !== FootballStatus.firstHalf
    const [home, away] = [footballTeamName(homeId), footballTeamName(awayId)]
    const lineup = football.lineup(fixture, clock.now)
    // The weather is drawn from the list above and a range of degrees, with the match's id as an
    // argument. Like the stadium, it is sent only for hot competitions.
    const weather = `${inLanguage(pick(skies, 41, id), lang)} ${between(4, 31, 42, id)}℃`
    // The two parts are joined with nothing between them, so the English word brings its own
    // space.
    const stadium = inLanguage(placeName(homeId), lang) + inLanguage(['球场', '球場', ' Stadium'], lang)
    // Places 2 and 3 have the traditional names in every language. When the user reads traditional
    // Chinese, which is '1', places 0 and 1 therefore switch to the simplified names instead of
    // repeating them.
    return record(76, {
      0: inLanguage(home, lang === '1' ? '0' : lang),
      1: inLanguage(away, lang === '1' ? '0' : lang),
      2: home[1],
      3: away[1],
      4: state.status,
      5: chinaTime(startsAt),
      6: football.rankingText(homeId, fixture, lang, clock.now),
      7: football.rankingText(awayId, fixture, lang, clock.now),
      8: `${homeId}.svg`,
      9: `${awayId}.svg`,
      10: hasBegun ? state.goals[0] : '',
      11: hasBegun ? state.goals[1] : '',
      12: hasPredictedLineup(lineup),
      13: competition.id,
      14: competition.isCup ? 2 : 1,
      15: inLanguage(competition.shortName, lang),
      17: homeId,
      18: awayId,
      19: competition.isHot ? weather : '',
      20: competition.isHot ? stadium : '',
      25: chinaTime(state.halfStart ?? startsAt),
      26: isHalfOver ? state.halfGoals[0] : '',
      27: isHalfOver ? state.halfGoals[1] : '',
      29: football.hasAnimation(fixture),
      39: inLanguage(roundOf(fixture), lang),
      40: !competition.isUnkind,
      41: state.addedTime,
      49: hasBegun ? state.corners[0] : '',
      50: hasBegun ? state.corners[1] : '',
      51: hasOfficialLineup(lineup) ? 'dr' : lineup === 'ratings' ? 'r' : '',
      58: state.reds[0],
      59: state.reds[1],
      60: state.yellows[0],
      61: state.yellows[1],
      75: football.videoFlags(fixture),
    })
  }

  // Makes the protobuf message. Unlike the football header it needs no language, because every
  // name in it goes through inAll.
  function basketballHeader(fixture: Fixture) {
    const { id, competition, startsAt, homeId, awayId } = fixture
    // The state's clock is renamed so that it doesn't hide the outer clock, which `ranking` still
    // reads below.
    const { status, clock: left, score, quarters, overtime } = basketball.state(fixture, clock.now)
    // The app tells a quarter without points from one that hasn't been played.
    const [first, second, third, fourth] = quarters
    // rankingText answers in one language at a time, so it is asked three times. The codes '0',
    // '1' and '4' must stay in the order of Names, since the results are taken by position.
    const ranking = (teamId: number): Names => {
      const [simplified = '', traditional = '', english = ''] = ['0', '1', '4'].map((lang) =>
        basketball.rankingText(teamId, fixture, lang, clock.now),
      )
      return [simplified, traditional, english]
    }
    // `detail` has ids and numbers, and `language` has the names in maps under those ids: leagues
    // by competition, names and rankings by team, the round by match. After two quarters `third`
    // is undefined, so "?." leaves homeScore3 unset, while a quarter that ended without points
    // sends 0.
    return written(VqAnalysisHeaderSchema, {
      detail: {
        scheduleID: id,
        leagueID: competition.id,
        homeTeamID: homeId,
        awayTeamID: awayId,
        matchState: status,
        homeScore: score[0],
        awayScore: score[1],
        homeScore1: first?.[0],
        homeScore2: second?.[0],
        homeScore3: third?.[0],
        homeScore4: fourth?.[0],
        homeScoreOT: overtime?.[0],
        awayScore1: first?.[1],
        awayScore2: second?.[1],
        awayScore3: third?.[1],
        awayScore4: fourth?.[1],
        awayScoreOT: overtime?.[1],
        matchTime: chinaTime(startsAt),
        leagueKind: competition.isCup ? 2 : 1,
        homeFlag: `/image/team/${homeId}.svg`,
        awayFlag: `/image/team/${awayId}.svg`,
        quarterCount: competition.id === collegeId ? 2 : 4,
        remainTime: left,
      },
      language: {
        sclass: { [competition.id]: inAll(competition.shortName) },
        team: { [homeId]: inAll(basketballTeamName(homeId)), [awayId]: inAll(basketballTeamName(awayId)) },
        order: { [homeId]: inAll(ranking(homeId)), [awayId]: inAll(ranking(awayId)) },
        qualify: { [id]: inAll(roundOf(fixture)) },
      },
      controller: {
        isHaveAnimation: basketball.hasAnimation(fixture),
        isHavePoint: true,
        kaironLive: basketball.videoFlags(fixture),
      },
    })
  }

  return [
    get('txt', '/phone/txt/analysisheader/:lang/:folder/:subfolder/:id.txt', ({ params }) => {
      // The folders in the address must fit the match's id. If they don't, the answer is the same
      // as for an unknown match.
      const fixture = isInItsFolder(params) ? football.calendar.fixture(Number(params.id)) : undefined
      // Translates the language in the address to the code that the names use. An unknown one
      // gives undefined and ends in "not found".
      const lang = languagesWithBig[params.lang ?? '']
      return fixture && lang ? text(footballHeader(fixture, lang)) : notFound()
    }),

    get('txt', '/phone/txt/lqanalysisheader/:folder/:subfolder/:id.txt', ({ params }) => {
      // The same check of the folders as for football, but there is no language to translate.
      const fixture = isInItsFolder(params) ? basketball.calendar.fixture(Number(params.id)) : undefined
      return fixture ? bytes(basketballHeader(fixture)) : notFound()
    }),

    /** Whether there is a briefing on the match. For basketball the answer is always no. */
    get('api', '/InfoCat/AnaylyMenu', ({ query: { sportType, scheduleId } }) => {
      // The list is made from both sports, so the code is compared along with the id. Otherwise a
      // basketball match could answer for a football match with the same number.
      const briefed = briefedMatches({ football, basketball }, clock.now)
      const isBriefed = briefed.some(({ code, match }) => code === 1 && match.id === Number(scheduleId))
      return json({ infoCat: sportType === '1' && isBriefed })
    }),

    get('apk', '/phone/basketball/schedule.aspx', ({ query: { sid } }) => {
      // A missing sid becomes NaN, for which there is no fixture.
      const fixture = basketball.calendar.fixture(Number(sid))
      if (!fixture) return notFound()
      const { id, competition, homeId, awayId } = fixture
      return json({
        ScheduleID: id,
        guestTeamID: awayId,
        GTeamICon: `/image/team/${awayId}.svg`,
        hometeamID: homeId,
        HTeamIcon: `/image/team/${homeId}.svg`,
        sclassID: competition.id,
      })
    }),
  ]
})
