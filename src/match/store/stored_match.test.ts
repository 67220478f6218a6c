import { expect, test } from 'vitest'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import {
  toBasketballScheduleModel,
  toDbBasketballMatch,
} from '#/match/store/basketball/stored_basketball_match.ts'
import {
  toDbCountry,
  toDbFootballMatch,
  toFootballMatchModel,
  toFootballScheduleModel,
} from '#/match/store/football/stored_football_match.ts'
import { toDbLeague } from '#/match/store/stored_league.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

const updateTime = new Date(2024, 0, 6)
const teams = { matchTime: new Date(2024, 0, 5, 19, 30), homeTeam: '主', awayTeam: '客', leagueId: 36 }
const league = { id: 36, shortName: '英超', isHot: true, leagueColor: '#FF3333' }

test('A followed football match comes back with its league and country, its flags as yes or no', () => {
  const match: FootballMatchModel = {
    ...teams,
    id: 1,
    status: FootballMatchStatus.penalty,
    letGoal: -0.5,
    isHasLineup: true,
    videoFlag1: true,
  }
  const country = { id: 1, name: '英格兰', sort: 3 }
  const stored = toDbFootballMatch(match, updateTime)
  expect(stored).toMatchObject({
    matchStatus: 5,
    letgoal: -0.5,
    isHasLineup: true,
    isNeutrality: false,
    updateTime,
  })

  const withLeague = { ...stored, league: toDbLeague({ ...league, count: 9 }), country: toDbCountry(country) }
  const { videoFlag1, ...kept } = match
  expect(toFootballScheduleModel(withLeague)).toEqual({
    league,
    country,
    match: {
      ...kept,
      isHasAnimationLive: false,
      isHasHdLive: false,
      isNeutrality: false,
      isJcSinglePass: false,
      isRqSinglePass: false,
    },
  })
  expect(() => toFootballScheduleModel(stored)).toThrow('Match 1 has no league')
  expect(() => toFootballMatchModel({ ...stored, matchStatus: 6 })).toThrow(RangeError)
})

test('A followed basketball match comes back with its league', () => {
  const match: BasketballMatchModel = {
    ...teams,
    id: 2,
    status: BasketballMatchStatus.halftime,
    stHomeScore: 0,
    letGoal: 3.5,
    isHasLive: true,
    isJcSinglePass: true,
  }
  const stored = toDbBasketballMatch(match, updateTime)
  const { isJcSinglePass, ...kept } = match
  expect(toBasketballScheduleModel({ ...stored, league: toDbLeague(league) })).toEqual({
    league,
    match: { ...kept, isHasAnimationLive: false },
  })
  expect(() => toDbBasketballMatch({ ...match, leagueId: undefined }, updateTime)).toThrow(TypeError)
})
