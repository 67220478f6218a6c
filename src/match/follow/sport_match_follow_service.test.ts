/*
 * Tests a refresh of the followed matches from end to end, with a simulated phone and cloud, a
 * database in memory and fake timers. The phone follows four matches, their stored rows are
 * edited, the cloud's answers are changed, and a restart then brings the two together.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Cloud, Device, scheduleOf } from '#/match/sync/test_devices.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { replaceSide } from '#/platform/port.ts'

beforeEach(async () => {
  replaceSide(database, await databaseInMemory())
  vi.useFakeTimers({ now: new Date('2024-03-03T12:00:00') })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
})

test('A refresh keeps what only the phone knows, and matches in a form that it can’t read', async () => {
  const cloud = new Cloud()
  const phone = new Device('phone', cloud)
  for (const id of [1, 2, 3, 4]) void phone.followService.followMatch(id)
  // The follows above aren't awaited, so the fake clock has to move on before their rows can be
  // read.
  await vi.advanceTimersByTimeAsync(2000)
  const [first, second, ...others] = await phone.dao.getAllMatches()
  await phone.dao.insertMatchList([
    { ...first!, matchNo: '周五001', isJcSinglePass: true },
    { ...second!, matchNo: '' },
    // From a newer version.
    { ...others[1]!, matchStatus: 77 },
  ])

  cloud.schedules = (ids) => ({
    schedules: ids
      .filter((id) => id !== 3)
      .map((id) => ({
        ...scheduleOf(id),
        match: { ...scheduleOf(id).match, matchNo: '002', isJcSinglePass: false, homeScore: 1 },
      })),
    unreadableIds: [3],
  })
  await phone.restart()
  const rows = phone.followService.followedScheduleListController.value?.map(({ match, league, country }) => [
    match.id,
    match.matchNo,
    match.isJcSinglePass,
    match.homeScore,
    league.fullName,
    country?.name,
  ])
  // Match 1 keeps its stored number and flag but takes the new score. The stored number of 2 is
  // empty, so the server's "002" fills it. Match 3 comes from the store, without a score, and 4
  // has an unreadable row.
  expect(rows).toEqual([
    [1, '周五001', true, 1, '英格兰超级联赛', '英格兰'],
    [2, '002', false, 1, '英格兰超级联赛', '英格兰'],
    [3, undefined, false, undefined, '英格兰超级联赛', '英格兰'],
  ])
  // The row of match 4 is left out of the list, yet it isn't deleted.
  expect(await phone.dao.getAllMatches()).toHaveLength(4)
})
