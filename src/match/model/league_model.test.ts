import { expect, test } from 'vitest'
import { BasketballLeagueModel, FootballLeagueModel } from '#/match/model/league_model.ts'

test('A league comes back from the phone as it went, and is written with all its keys', () => {
  const league = { id: 36, shortName: '英超', isHot: false, count: 0 }
  const json = JSON.stringify(FootballLeagueModel.toJson(league))
  expect(json).toBe(
    '{"id":36,"shortName":"英超","isHot":false,"fullName":null,"count":0,"leagueColor":null,"sort":null,"isHasDatabase":null}',
  )
  expect(FootballLeagueModel.fromJson(JSON.parse(json))).toEqual(league)
  expect(Object.keys(BasketballLeagueModel.toJson({ ...league, leagueColor: '#FF3333' }))).toEqual([
    'id',
    'shortName',
    'fullName',
    'isHot',
    'leagueColor',
    'count',
  ])
})

test.each([{ id: 36 }, { id: '36', shortName: 'x' }, null, 'x'])('%j is no league', (json) => {
  expect(() => BasketballLeagueModel.fromJson(json)).toThrow(TypeError)
})
