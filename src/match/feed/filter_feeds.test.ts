/*
 * Checks the decoders behind the filters, for leagues, countries, odds and bookmakers, on short
 * texts that show the order of sections and fields.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { LeagueAndCountryListModelDecoder } from '#/match/feed/league_and_country_feed.ts'
import { OddsCompanyModelListDecoder, OddsFilterListModelDecoder } from '#/match/feed/odds_feed.ts'

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

test('The league filter offers leagues by list, and countries', () => {
  const premier = { id: 36, shortName: '英超', isHot: true, count: 12 }
  // Five sections: all leagues, three shorter lists and the countries. "$$$$" is an empty section
  // between two others, which gives an empty list and must not shift those after it.
  expect(
    LeagueAndCountryListModelDecoder.decode('英超^36^1^12!西甲^31^0^8$$$$英超^36^1^12$$$$1^英格兰^12'),
  ).toEqual({
    allLeagueList: [premier, { id: 31, shortName: '西甲', isHot: false, count: 8 }],
    zcLeagueList: [],
    jcLeagueList: [premier],
    bdLeagueList: [],
    countryList: [{ id: 1, name: '英格兰', count: 12 }],
  })
  // Unlike a match list, an empty text is an error here.
  expect(() => LeagueAndCountryListModelDecoder.decode('')).toThrow(SyntaxError)
})

test('The odds filter offers lines with their matches', () => {
  // The second record has no line, yet its match is kept, with the value undefined.
  expect(OddsFilterListModelDecoder.decode('-0.5^2500001,2500002!^2500003$$2.5^2500001')).toEqual({
    letGoalList: [
      { value: -0.5, scheduleIds: [2500001, 2500002] },
      { value: undefined, scheduleIds: [2500003] },
    ],
    overUnderList: [{ value: 2.5, scheduleIds: [2500001] }],
  })
  // A line without matches can't be read, and as the only record it makes the whole text fail. The
  // next text lacks the second section.
  expect(() => OddsFilterListModelDecoder.decode('-0.5^$$')).toThrow(SyntaxError)
  expect(() => OddsFilterListModelDecoder.decode('-0.5^1')).toThrow(SyntaxError)
})

test('Bookmakers are told by id and name, and a damaged record hides no other', () => {
  // "^^" has fields, though empty ones, so it isn't skipped like an empty record but fails to
  // decode.
  expect(OddsCompanyModelListDecoder.decode('3^皇冠^1^1^0!^^!8^365^0^0^1')).toEqual([
    { id: 3, name: '皇冠' },
    { id: 8, name: '365' },
  ])
})
