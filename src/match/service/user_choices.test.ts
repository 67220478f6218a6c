/*
 * Checks that pins and chosen leagues survive a restart, keep their order and reach other tabs. A
 * restart is imitated by building a new service on the same `Map`, and the tabs are the storages
 * from `memoryTabs`.
 */
import { expect, test, vi } from 'vitest'
import { memoryStorage, memoryTabs } from '#/core/storage/memory_storage.ts'
import { FootballLeagueModel } from '#/match/model/league_model.ts'
import { MatchStickService, stickWith } from '#/match/service/match_stick_service.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'

test('Pins come back after a restart, the latest first and a hundred at most', () => {
  const phone = new Map<string, string>()
  const pins = () => new MatchStickService(memoryStorage(phone), 'pins')
  const service = pins()
  for (let id = 1; id <= 101; id++) service.stick(id)
  // 1 is already pinned, so this neither adds it again nor moves it to the front.
  service.stick(1)
  service.unstick(50)
  service.unstick(50)
  expect(service.stickedScheduleIdsController.value).toHaveLength(100)
  service.stick(102)
  const ids = pins().stickedScheduleIdsController.value
  // The subject now holds 101 ids, from 102 down to 1 without 50. Only the first 100 are stored,
  // so 1 is cut off and 2 comes last.
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([100, 102, 2])
  // The older service still holds 1, which the stored list has lost. It must go too before the
  // list is empty and the key disappears.
  for (const id of [1, ...ids]) service.unstick(id)
  expect(phone.has('pins')).toBe(false)
})

test('Pinned matches lead a list in its own order', () => {
  const schedules = [1, 7, 3, 9].map((id) => ({ match: { id } }))
  const byId = (pinned: typeof schedules) => pinned.toSorted((a, b) => a.match.id - b.match.id)
  const idsWith = (...pins: number[]) => stickWith(schedules, pins, byId).map(({ match }) => match.id)
  // 5 isn't in the list and is skipped. 7 and 3 are sorted by id, then 1 and 9 follow in their old
  // order.
  expect(idsWith(7, 5, 3)).toEqual([3, 7, 1, 9])
  expect(idsWith(5)).toEqual([1, 7, 3, 9])
})

test('Chosen leagues come back after a restart; a damaged one is left out', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const phone = new Map<string, string>()
  const leagues = () => new SelectedLeagueService(memoryStorage(phone), 'leagues', FootballLeagueModel)
  const [premier, serieA] = [
    { id: 36, shortName: '英超', isHot: true },
    { id: 34, shortName: '意甲' },
  ]
  const service = leagues()
  await service.add(premier)
  // The id decides what a duplicate is, so the first name stays.
  await service.add({ ...premier, shortName: '' })
  await service.add(serieA)
  expect(leagues().leagueListController.value).toEqual([premier, serieA])

  const storage = memoryStorage(phone)
  // The first text isn't valid JSON, and the second is valid but has no league data.
  await storage.putStringList('leagues', ['{', '{}', ...storage.getStringList('leagues')])
  const restarted = leagues()
  expect(restarted.leagueListController.value).toEqual([premier, serieA])
  await restarted.remove(36)
  await restarted.remove(34)
  expect(phone.has('leagues')).toBe(false)
})

test('What one tab pins or chooses, the others have too', async () => {
  const [here, there] = memoryTabs().map((storage) => ({
    pins: new MatchStickService(storage, 'pins'),
    leagues: new SelectedLeagueService(storage, 'leagues', FootballLeagueModel),
  }))
  here!.pins.stick(1)
  there!.pins.stick(2)
  // The second tab already had 1 when it pinned 2, so it stored both.
  expect(here!.pins.stickedScheduleIdsController.value).toEqual([2, 1])
  const league = { id: 36, shortName: '英超' }
  await here!.leagues.add(league)
  expect(there!.leagues.leagueListController.value).toEqual([league])
})
