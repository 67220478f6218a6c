/*
 * Checks the basketball decoders with records written out by hand, as a server would send them.
 * The records are shared by the tests, which replace single fields or cut off the end to get the
 * case they need. `toEqual` ignores properties that are undefined, so the expected objects list
 * just the values that are known.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  BasketballMatchChangeModelListDecoder,
  BasketballScheduleModelListDecoder,
} from '#/match/feed/basketball_match_feed.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

const league = 'NBA^1^1^#0000FF'
const match =
  '600001^1^^20240105200000^2^05:32^主队^客队^50^48^-3.5^^^加时^周五301^25^24^25^24^^^^^^^0^^^212.5^^^西2^东5^1^^^0^20^21^^^0^1^^010'
const change = '600001^2^05:10^52^48^决^25^24^27^24^^^^^^^-3.5^OT^212.5'

/**
 * Can be taken off its object because `decode` doesn't use `this`.
 */
const { decode } = BasketballScheduleModelListDecoder

beforeEach(() => {
  // Records that can't be read cause warnings, which would clutter the output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  vi.restoreAllMocks()
})

test('A basketball list gives its matches with their leagues', () => {
  // `replace` changes the first "^1^" only, which is the league id. The copy keeps the match id
  // and comes first, so the test fails if repeats are removed before matches of unknown leagues:
  // then the copy would displace the good match.
  const ofUnknownLeague = match.replace('^1^', '^2^')
  expect(decode(`${league}$$${ofUnknownLeague}!${match}`)).toEqual([
    {
      league: { id: 1, shortName: 'NBA', isHot: true, leagueColor: '#0000FF' },
      match: {
        id: 600001,
        status: BasketballMatchStatus.second,
        leagueId: 1,
        matchTime: new Date('2024-01-05T20:00:00+08:00'),
        remainTimeString: '05:32',
        homeTeam: '主队',
        awayTeam: '客队',
        homeTeamId: 20,
        awayTeamId: 21,
        homeScore: 50,
        awayScore: 48,
        letGoal: -3.5,
        explain: '加时',
        matchNo: '周五301',
        stHomeScore: 25,
        stAwayScore: 24,
        ndHomeScore: 25,
        ndAwayScore: 24,
        isHasLive: false,
        overUnder: 212.5,
        homeRanking: '西2',
        awayRanking: '东5',
        leagueType: 1,
        isHasAnimationLive: false,
        isJcSinglePass: false,
        isRqSinglePass: true,
        videoFlag1: false,
        videoFlag2: true,
        videoFlag3: false,
      },
    },
  ])
  expect(decode('')).toEqual([])
  // Leagues without matches are a valid answer, while a text with a single section is an error.
  expect(decode(`${league}$$`)).toEqual([])
  expect(() => decode('<html>')).toThrow(SyntaxError)
})

test.each([
  ['2', '05:32'],
  ['5', '05:32'],
  ['50', undefined],
  ['-1', undefined],
  ['0', undefined],
])('In status %s the clock of a match shows %s', (status, remainTimeString) => {
  // Cuts the record down to fields 0 to 33, the fewest that are accepted. Team ids, the animation
  // flag and the video flags lie behind that, so the former are undefined and the video flags
  // false.
  const short = match.replace('^2^05:32', `^${status}^05:32`).split('^').slice(0, 34).join('^')
  expect(decode(`${league}$$${short}`)[0]?.match).toMatchObject({
    remainTimeString,
    homeScore: 50,
    homeTeamId: undefined,
    isHasAnimationLive: undefined,
    videoFlag2: false,
  })
})

test('A change tells what it can and is left out when its status is unknown', () => {
  // The change has exactly the 19 fields that are required. The scores of the later periods are
  // empty in it and so don't appear below.
  expect(BasketballMatchChangeModelListDecoder.decode(`${change}!${change.replace('^2^', '^11^')}`)).toEqual([
    {
      id: 600001,
      status: BasketballMatchStatus.second,
      remainTimeString: '05:10',
      homeScore: 52,
      awayScore: 48,
      explain: '决',
      explainEn: 'OT',
      stHomeScore: 25,
      stAwayScore: 24,
      ndHomeScore: 27,
      ndAwayScore: 24,
      letGoal: -3.5,
      overUnder: 212.5,
    },
  ])
})
