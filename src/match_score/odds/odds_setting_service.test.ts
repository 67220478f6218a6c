/*
 * Checks that a stored odds setting comes back with its kinds of odds in display order and without
 * the unknown kind 99.
 */
import { expect, test } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { defaultOddsSetting, OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

const { asian, overUnder, europe } = OddsType

// Without `jzOddsTypeList` in the defaults, the stored list is left out; with it, [europe,
// overUnder] returns as [overUnder, europe].
test.each([
  [defaultOddsSetting, {}],
  [{ ...defaultOddsSetting, jzOddsTypeList: [asian] }, { jzOddsTypeList: [overUnder, europe] }],
])('What a phone has stored is read as far as the sport knows it: %j', (defaults, more) => {
  const storage = memoryStorage()
  const stored = { companyId: 8, isMatchingCompany: true, oddsTypeList: [europe, 99, asian] }
  storage.put('odds', { ...stored, jzOddsTypeList: [europe, overUnder] })
  const { settingController } = new OddsSettingService(storage, 'odds', defaults)
  expect(settingController.value).toEqual({ ...stored, oddsTypeList: [asian, europe], ...more })
})
