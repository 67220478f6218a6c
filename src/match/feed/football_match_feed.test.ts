/*
 * Checks the football decoders for lists and changes, above all what they do with damaged,
 * shortened or repeated records. The tests start from one good league, match and change, and
 * `withFields` replaces fields by position, so the keys in its calls are the field numbers used in
 * the decoders. An unreadable record has to vanish without hiding its neighbours, while a text
 * with nothing readable has to throw.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import {
  FootballMatchChangeModelListDecoder,
  FootballScheduleModelListDecoder,
} from '#/match/feed/football_match_feed.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

const league = '英超^36^1^英格兰超级联赛^1^英格兰^7^#FF3333'
const match =
  '2500001^36^3^20240105193000^20240105203200^主队^客队^1^0^0^0^^1^2^0^-0.5^周五001^^1^3^7^90,1-0;;;;^^^^4^2^1^^^^2.5^^1^1^^0^^3^10^11^^^^^1^0^^^^^^^101'
const change = '2500001^3^20240105193000^20240105203200^1^0^0^0^^1^2^0^0^^4^2^1^^^^点球取消^3'

/** A copy of the record with these values at the given positions. */
const withFields = (record: string, fields: Readonly<Record<number, string>>) =>
  Object.assign(record.split('^'), fields).join('^')

const decode = FootballScheduleModelListDecoder.decode
/**
 * Gives undefined if the list is empty. Since the list has one record, an unreadable one throws.
 */
const decodeMatch = (record: string) => decode(`${league}$$${record}`)[0]?.match

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
// Takes the spy off again, so each test counts its own warnings from zero.
afterEach(() => {
  vi.restoreAllMocks()
})

describe('A football list', () => {
  test('gives its matches with their leagues and countries', () => {
    expect(decode(`${league}$$${match}`)).toEqual([
      {
        league: {
          id: 36,
          shortName: '英超',
          isHot: true,
          fullName: '英格兰超级联赛',
          leagueColor: '#FF3333',
        },
        country: { id: 1, name: '英格兰', sort: 7 },
        match: {
          id: 2500001,
          status: FootballMatchStatus.secondHalf,
          leagueId: 36,
          matchTime: new Date('2024-01-05T19:30:00+08:00'),
          actualStartTime: new Date('2024-01-05T20:32:00+08:00'),
          homeTeam: '主队',
          awayTeam: '客队',
          homeTeamId: 10,
          awayTeamId: 11,
          homeScore: 1,
          awayScore: 0,
          homeHalfScore: 0,
          awayHalfScore: 0,
          awayRedCard: 1,
          homeYellowCard: 2,
          awayYellowCard: 0,
          letGoal: -0.5,
          matchNo: '周五001',
          isHasLineup: true,
          homeRanking: '3',
          awayRanking: '7',
          explain: '90,1-0;;;;',
          homeCornerKick: 4,
          awayCornerKick: 2,
          overUnder: 2.5,
          countryId: 1,
          isHasAnimationLive: true,
          isHasHdLive: false,
          addedTime: '3',
          isJcSinglePass: true,
          isRqSinglePass: false,
          videoFlag1: true,
          videoFlag2: false,
          videoFlag3: true,
        },
      },
    ])
  })

  const { notStarted, cancel, firstHalf, half, cut } = FootballMatchStatus
  // The record has the same scores in every case, so the differences come from the status alone.
  // In the first half the half-time score is unknown, although the feed sends 0 for it.
  test.each([
    [notStarted, [undefined, undefined, undefined]],
    [cancel, [undefined, undefined, undefined]],
    [firstHalf, [1, undefined, 4]],
    [half, [1, 0, 4]],
    [cut, [1, 0, 4]],
  ])('in status %i has the scores and corners %j', (status, expected) => {
    const shown = decodeMatch(withFields(match, { 2: String(status) }))
    expect([shown?.homeScore, shown?.homeHalfScore, shown?.homeCornerKick]).toEqual(expected)
  })

  test('of a shorter record knows less', () => {
    // Leaves fields 0 to 38, the fewest that are accepted. Emptying field 27 also makes the
    // corners unknown, though their numbers are still there.
    const short = match.split('^').slice(0, 39).join('^')
    expect(decodeMatch(withFields(short, { 27: '' }))).toMatchObject({
      homeTeamId: undefined,
      homeCornerKick: undefined,
      isJcSinglePass: undefined,
      videoFlag1: false,
    })
  })

  test('leaves out a match of an unknown league and keeps one of an unknown country', () => {
    // The first match points to league 37, which the list doesn't have. The second points to
    // country 2, which is missing too, but a match can be shown without its country.
    const matches = [withFields(match, { 1: '37' }), withFields(match, { 0: '7', 33: '2' })]
    const schedules = decode(`${league}$$${matches.join('!')}`)
    expect(schedules.map(({ match, country }) => [match.id, country])).toEqual([[7, undefined]])
  })

  test('may have a section in front', () => {
    // With the option the date in front is dropped, and the leagues are taken from the second
    // section.
    expect(decode(`20240105$$${league}$$${match}`, { skipFirstSection: true })).toHaveLength(1)
    expect(decode('')).toEqual([])
    // Two empty sections are a list without matches, not a broken text.
    expect(decode('$$')).toEqual([])
  })

  test.each([
    ['an unknown status', { 2: '6' }],
    ['no id', { 0: '' }],
    ['half a date', { 3: '2024010519' }],
  ])('shows the other matches beside one with %s', (_fault, fields) => {
    const faulty = withFields(match, fields)
    // The empty record between the two "!" is dropped before decoding, so it adds no warning: the
    // single one is for the faulty record.
    expect(decode(`${league}$$${faulty}!!${match}`).map(({ match }) => match.id)).toEqual([2500001])
    expect(console.warn).toHaveBeenCalledOnce()
    // Alone, the same record leaves nothing readable, which counts as a broken text.
    expect(() => decode(`${league}$$${faulty}`)).toThrow(SyntaxError)
  })

  test('shows one row for a match that is sent twice, and no number that makes no sense', () => {
    // The odd copy comes first and so is the one that is kept, even though the second has good
    // values. "1e999" is too large for a number, and a count can't be negative.
    const odd = withFields(match, { 7: '1e999', 8: '-1', 15: '1e999', 31: 'many' })
    const schedules = decode(`${league}$$${odd}!${match}`)
    expect(schedules).toHaveLength(1)
    const { homeScore, awayScore, letGoal, overUnder } = schedules[0]!.match
    expect([homeScore, awayScore, letGoal, overUnder]).toEqual(Array(4).fill(undefined))
    expect(FootballMatchChangeModelListDecoder.decode(`${change}!${change}`)).toHaveLength(1)
  })

  // The first two have one section. The third has two, but its match breaks off in the fifth
  // field, far below the required 39.
  test.each(['<html>', league, `${league}$$${match.slice(0, 40)}`])('"%s" is none', (text) => {
    expect(() => decode(text)).toThrow(SyntaxError)
  })
})

test('A change tells all that can change in a match', () => {
  // The match gets the two values in which the change differs: no `explain`, and a text in field
  // 37. After that every value of the change must be found in the match, which shows that both
  // decoders agree despite their different positions.
  const decoded = decodeMatch(withFields(match, { 21: '', 37: '点球取消' }))
  // The empty record in front is skipped, so the good change is the first result.
  const [changed] = FootballMatchChangeModelListDecoder.decode(`!${change}!${withFields(change, { 1: '6' })}`)
  expect(decoded).toMatchObject(changed!)
  expect(FootballMatchChangeModelListDecoder.decode('')).toEqual([])
})
