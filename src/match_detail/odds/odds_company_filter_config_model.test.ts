/*
 * Checks how a stored filter is read: a missing list becomes empty, and an id stored as a string
 * is refused, not converted.
 */
import { expect, test } from 'vitest'
import { OddsCompanyFilterConfigModel } from '#/match_detail/odds/odds_company_filter_config_model.ts'

test('The stored bookmakers keep their order, and none are stored at first', () => {
  const { fromJson } = OddsCompanyFilterConfigModel
  expect(fromJson({ visible: [3, 1] })).toEqual({ visible: [3, 1], hidden: [] })
  expect(fromJson({})).toEqual({ visible: [], hidden: [] })
  expect(() => fromJson({ hidden: ['3'] })).toThrow(TypeError)
})
