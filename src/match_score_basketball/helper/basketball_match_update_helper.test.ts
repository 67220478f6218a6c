import { expect, test } from 'vitest'
import { LanguageType } from '#/core/type/language_type.ts'
import type {
  BasketballMatchChangeModel,
  BasketballMatchModel,
} from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { BasketballMatchUpdateHelper } from '#/match_score_basketball/helper/basketball_match_update_helper.ts'

const { second, halftime, end } = BasketballMatchStatus
const matchTime = new Date()
const match = { id: 1, status: second, matchTime, homeTeam: '主', awayTeam: '客', remainTimeString: '05:00' }
const told = { id: 1, status: second, remainTimeString: '05:00' }

test.each<[string, Partial<BasketballMatchModel>, Partial<BasketballMatchChangeModel>, string[], object]>([
  ['nothing new', {}, {}, [], {}],
  ['points', { homeScore: 0 }, { homeScore: 2 }, ['homeScore'], { homeScore: 2 }],
  ['points taken back', { homeScore: 3 }, {}, ['something'], { homeScore: undefined }],
  [
    'points and the clock',
    {},
    { awayScore: 2, homeScore: 3, remainTimeString: '04:40' },
    ['something', 'homeScore', 'awayScore'],
    { remainTimeString: '04:40' },
  ],
  [
    'the pause',
    {},
    { status: halftime, remainTimeString: '00:00' },
    ['something'],
    { remainTimeString: undefined },
  ],
  ['the end', {}, { status: end, remainTimeString: '00:00' }, ['something'], { remainTimeString: undefined }],
  ['the other line', { letGoal: -3.5 }, { letGoal: -4.5 }, ['something'], { letGoal: -4.5 }],
])('A change tells of %s', (_what, before, change, expected, after) => {
  const model: BasketballMatchModel = { ...match, ...before }
  const update = () => [
    ...BasketballMatchUpdateHelper.update(model, { ...told, ...change }, LanguageType.mandarin),
  ]
  expect(update()).toEqual(expected)
  expect(model).toMatchObject(after)
  expect(update()).toEqual([])
})

test('How the score came about is told in the language of the app', () => {
  const model: BasketballMatchModel = { ...match }
  const change = { ...told, explain: '加时', explainEn: 'Overtime' }
  BasketballMatchUpdateHelper.update(model, change, LanguageType.english)
  expect(model.explain).toBe('Overtime')
  BasketballMatchUpdateHelper.update(model, change, LanguageType.cantonese)
  expect(model).toMatchObject({ explain: '加时' })
  expect(model).not.toHaveProperty('explainEn')
})
