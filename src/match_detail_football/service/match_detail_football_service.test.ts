/*
 * Checks how the service reads the header of a match, a single line of text with fields set apart
 * by "^". The position of a field gives its meaning, so most tests start from a short valid header
 * and change fields by index. The server's answer is set first, then the service is asked, and
 * either the parsed header or the failure is compared. One test looks only at the addresses that
 * were asked for.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { MatchDetailFootballService } from '#/match_detail_football/service/match_detail_football_service.ts'

const { mandarin, cantonese, crown, english } = LanguageType

let server: TestServer
let service: MatchDetailFootballService

beforeEach(() => {
  // Warnings are swallowed so that they don't clutter the output of the tests.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // A new server for each test keeps the list of asked addresses free of those from earlier tests.
  server = new TestServer()
  service = new MatchDetailFootballService(server.client)
})

/**
 * The keys are positions counted from 0. Names come first, in simplified and then traditional
 * script, 4 is the status, 5 the time of the match, and 13 and 15 the league's number and name.
 * The highest key, 25, makes the header 26 fields long.
 */
const shortest: Readonly<Record<number, string>> = {
  0: '主队',
  1: '客队',
  2: '主隊',
  3: '客隊',
  4: '1',
  5: '20240511193000',
  13: '36',
  15: '英超',
  25: '20240511193500',
}

/** A header with these fields changed. It has as many fields as needed, but at least 26. */
function headerOf(changed: Readonly<Record<number, string>> = {}): string {
  const fields = { ...shortest, ...changed }
  // A change beyond the end makes the header longer: with `{ 51: 'r' }` the last index is 51, so
  // there are 52 fields, and those without a value are empty.
  const last = Math.max(...Object.keys(fields).map(Number))
  return Array.from({ length: last + 1 }, (_, index) => fields[index] ?? '').join('^')
}

async function read(changed?: Readonly<Record<number, string>>, language = mandarin) {
  server.answer = headerOf(changed)
  return dataOrThrow(await service.fetchMatchDetailHeader(language, 83767749))
}

test('Each language has a file of its own for a match', async () => {
  for (const language of [mandarin, cantonese, crown, english]) await read({}, language)
  // A short number is filled up with zeros in front, so match 7 is under "0/00", while 83767749 is
  // under "8/37".
  await service.fetchMatchDetailHeader(mandarin, 7)
  expect(server.asked).toEqual([
    'txt/phone/txt/analysisheader/cn/8/37/83767749.txt',
    'txt/phone/txt/analysisheader/big/8/37/83767749.txt',
    'txt/phone/txt/analysisheader/sb/8/37/83767749.txt',
    'txt/phone/txt/analysisheader/en/8/37/83767749.txt',
    'txt/phone/txt/analysisheader/cn/0/00/7.txt',
  ])
})

test('A whole header tells everything about a match', async () => {
  server.answer =
    '主队^客队^主隊^客隊^3^20240511193000^英超3^英超7^19.svg^24.svg^2^1^1^36^1^英超^^19^24^晴 18℃^主队球场^^^^^20240511203300^1^0^^1^^^^^^^^^^第37轮^1^3^^^^^^^^5^2^d^^^^^^^0^1^2^3^^^^^^^^^^^^^^010'
  // Times are read as UTC+8 whatever the zone of the device, so 19:30 in the text is 19:30+08:00.
  // `toEqual` also fails if the service adds a field with a value that isn't listed here.
  expect(dataOrThrow(await service.fetchMatchDetailHeader(mandarin, 1))).toEqual({
    homeName: '主队',
    awayName: '客队',
    matchStatus: FootballMatchStatus.secondHalf,
    matchTime: new Date('2024-05-11T19:30:00+08:00'),
    homeNameSuffix: '英超3',
    awayNameSuffix: '英超7',
    homeLogo: '19.svg',
    awayLogo: '24.svg',
    homeScore: 2,
    awayScore: 1,
    hasPredictedLineup: true,
    leagueId: 36,
    leagueName: '英超',
    homeTeamId: 19,
    awayTeamId: 24,
    extraInfoSecond: '晴 18℃',
    extraInfoFirst: '主队球场',
    halfStartTime: new Date('2024-05-11T20:33:00+08:00'),
    homeHalfScore: 1,
    awayHalfScore: 0,
    hasAnimation: true,
    leagueSuffix: '第37轮',
    isLeagueLinked: true,
    addedTime: 3,
    homeCorners: 5,
    awayCorners: 2,
    hasOfficialLineup: true,
    lineupFlagR: false,
    homeRedCards: 0,
    awayRedCards: 1,
    homeYellowCards: 2,
    awayYellowCards: 3,
    liveSourceFlag1: false,
    liveSourceFlag2: true,
    liveSourceFlag3: false,
  })
})

// An empty score counts as 0 in the shortest header and in a match cut short, but a match called
// off has no score, even though 2 and 1 were sent. Status "-99" becomes -10. Field 51 is searched
// for letters, so "xrd" sets both line-up flags. Field 75 is read by place: in "01" the second
// flag is on, and the third, having no character, is off.
test.each([
  ['the shortest one', {}, { homeScore: 0, homeCorners: undefined, hasOfficialLineup: false }],
  ['a match called off', { 4: '-99', 10: '2', 11: '1' }, { matchStatus: -10, homeScore: undefined }],
  ['a match cut short', { 4: '-13', 10: '2', 11: '' }, { homeScore: 2, awayScore: 0 }],
  ['an unofficial line-up', { 51: 'r' }, { hasOfficialLineup: false, lineupFlagR: true }],
  ['both line-ups', { 51: 'xrd' }, { hasOfficialLineup: true, lineupFlagR: true }],
  ['two flags of three', { 75: '01' }, { liveSourceFlag2: true, liveSourceFlag3: false }],
])('Reads %s', async (_name, changed, expected) => {
  expect(await read(changed)).toMatchObject(expected)
})

test('The names in traditional script stand apart, also where one is missing', async () => {
  // An empty traditional name stays empty and isn't replaced by the simplified one. English reads
  // fields 0 and 1, so the gap in field 2 doesn't touch it.
  expect(await read({ 2: '' }, cantonese)).toMatchObject({ homeName: '', awayName: '客隊' })
  expect(await read({ 2: '' }, english)).toMatchObject({ homeName: '主队', awayName: '客队' })
})

// The header that was cut off loses its last "^" and field 25, which leaves 25 fields, one too
// few. The others are long enough but hold a value that can't be read, except for the empty answer
// and the HTML page, which aren't headers at all.
test.each([
  ['nothing', ''],
  ['a header that was cut off', headerOf().slice(0, headerOf().lastIndexOf('^'))],
  ['an unknown status', headerOf({ 4: '77' })],
  ['a day without a time', headerOf({ 5: '20240511' })],
  ['a league without a number', headerOf({ 13: '英超' })],
  ['a page of a hotel', '<html>Welcome</html>'],
])('Fails for %s', async (_name, answer) => {
  server.answer = answer
  // The service must hand back a `Failure` and not throw, so the result is checked without
  // `dataOrThrow`.
  expect(await service.fetchMatchDetailHeader(mandarin, 1)).toBeInstanceOf(Failure)
})
