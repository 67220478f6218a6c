/*
 * Checks the limit, the folding and the stored state of the floating windows against a storage in
 * memory. The `phone` map lies behind that storage, so two blocs opened in one test share their
 * data as two starts of the app would. The map is emptied before each test, but the logger's mocks
 * are shared and not reset here.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { FloatingWindowBloc } from '#/ui/view/floating_window/floating_window_bloc.ts'
import type {
  FloatingWindowMatchModel,
  FloatingWindowModel,
} from '#/ui/view/floating_window/floating_window_model.ts'

const match: FloatingWindowMatchModel = {
  sportsType: SportsType.basketball,
  scheduleId: 123,
  leagueId: 1,
  leagueName: 'NBA',
  matchTime: new Date(2026, 0, 5, 12),
  matchStatus: 2,
  homeName: 'Home',
  awayName: 'Away',
  homeScore: 0,
}
const page = (name: string, match?: FloatingWindowMatchModel): FloatingWindowModel => ({
  route: `/${name}`,
  title: name,
  image: '',
  match,
})

const phone = new Map<string, string>()
const logger = { d: vi.fn(), e: vi.fn() }
/** Opens the bloc as a start of the app does. */
const open = () => new FloatingWindowBloc(memoryStorage(phone), logger)
const windows = (bloc: FloatingWindowBloc) => bloc.floatingWindowSubject.value

beforeEach(() => phone.clear())

test('five pages can float, each once', () => {
  const bloc = open()
  const onLimit = vi.fn()
  // The second "a" is dropped by its route, so a to e fill the five places. The last "a" meets a
  // full list, yet must not reach onLimit, because the bloc looks for duplicates first.
  for (const name of ['a', 'b', 'a', 'c', 'd', 'e', 'a']) bloc.addFloatingWindow(page(name), onLimit)
  expect(onLimit).not.toHaveBeenCalled()
  bloc.addFloatingWindow(page('f'), onLimit)
  expect(onLimit).toHaveBeenCalledExactlyOnceWith(5)
  bloc.removeFloatingWindow('/b')
  bloc.addFloatingWindow(page('f'), onLimit)
  expect(windows(bloc).map(({ title }) => title)).toEqual(['a', 'c', 'd', 'e', 'f'])
})

test('the list folds when its last window closes', () => {
  const bloc = open()
  for (const name of ['a', 'b']) bloc.addFloatingWindow(page(name), () => {})
  bloc.setUnfolded(true)
  bloc.removeFloatingWindow('/a')
  expect(bloc.isUnfoldSubject.value).toBe(true)
  bloc.removeFloatingWindow('/b')
  expect(bloc.isUnfoldSubject.value).toBe(false)
})

test('windows, their place and the latest score survive a restart; an unreadable window is left out', async () => {
  const bloc = open()
  expect(bloc.offsetSubject.value).toBe(100)
  bloc.setFloatingWindowOffset(250)
  bloc.addFloatingWindow(page('news'), () => {})
  bloc.addFloatingWindow(page('match', match), () => {})
  // Same scheduleId but another sport, so it matches no window, and its 9 must not turn up below.
  bloc.updateFloatingWindowMatch({ ...match, sportsType: SportsType.football, homeScore: 9 })
  bloc.updateFloatingWindowMatch({ ...match, homeScore: 7, awayScore: 5 })
  // The bloc does not await its writes, so this lets pending ones go on before the storage is
  // read.
  await Promise.resolve()

  const stored = memoryStorage(phone)
  const texts = stored.getStringList('View.floatingWindow')
  // The first text is broken JSON; the third parses but lacks required members. Each costs one
  // logged error and leaves its neighbours intact.
  stored.putStringList('View.floatingWindow', [
    '{"route":',
    texts[0]!,
    '{"route":"/x","match":{}}',
    texts[1]!,
  ])
  const restarted = open()
  expect(windows(restarted)).toEqual([page('news'), page('match', { ...match, homeScore: 7, awayScore: 5 })])
  expect(restarted.offsetSubject.value).toBe(250)
  expect(logger.e).toHaveBeenCalledTimes(2)
})
