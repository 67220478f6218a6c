/*
 * These tests run `AreaLoader` on a small table in which `forum` needs `member`, while `prospect`
 * stands alone. The stub modules register a service under their key and, once configured, write to
 * a shared log what they find under `IBlocks`. That log therefore shows both which areas were
 * added and whether the needed service was there in time.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { AreaLoader } from '#/app/app_base/area_loader.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { InjectorObjectContainer, Ioc, serviceKey } from '#/framework/vq/object_container.ts'

const IBlocks = serviceKey<string>('IBlocks')
const IArticles = serviceKey<string>('IArticles')
const log: string[] = []

const moduleOf = (key: typeof IBlocks): PackageModule => ({
  register: (container) => container.registerSingleton(key, () => key.id),
  configure: (container) => void log.push(`${key.id} finds ${container.get(IBlocks)}`),
})

const loadMember = vi.fn(async () => moduleOf(IBlocks))
const loadForum = vi.fn(async () => moduleOf(IArticles))
const createLoader = () =>
  new AreaLoader({
    forum: { pages: ['Forum'], needs: ['member'], load: loadForum },
    member: { pages: ['Mine'], load: loadMember },
    prospect: { pages: ['ForumExpert'], load: async () => ({}) },
  })

beforeEach(() => {
  // The loader registers into the global container, so each test needs a new one; otherwise
  // services of an earlier test would still be found.
  Ioc.use(new InjectorObjectContainer())
  log.length = 0
})

// `/forumexperthome` begins like pages of both `forum` and `prospect`. `forum` comes first in the
// table, so only the sorting by length yields `prospect`.
test.each([
  ['/ForumMain', 'forum'],
  ['/forumexperthome', 'prospect'],
  ['/forumexpert', 'prospect'],
  ['/', undefined],
  ['/home', undefined],
])('%s waits for %s', (path, area) => expect(createLoader().areaOf(path)).toBe(area))

test('an area finds the services of the areas that it needs; calls that overlap add each area once', async () => {
  const loader = createLoader()
  await Promise.all([loader.load(['forum']), loader.load(['member']), loader.load(['forum', 'member'])])
  expect(log.toSorted()).toEqual(['IArticles finds IBlocks', 'IBlocks finds IBlocks'])
  expect([...loader.loaded.value].toSorted()).toEqual(['forum', 'member'])
})

test('when an area that another needs fails to load, neither is registered, and the next call tries again', async () => {
  const loader = createLoader()
  loadMember.mockRejectedValueOnce(new TypeError('offline'))
  await expect(loader.load(['forum'])).rejects.toThrow('offline')
  // `loadForum` itself succeeded here, but the loader registers nothing until all the loads of a
  // call have succeeded.
  expect(Ioc.get(IArticles)).toBeUndefined()

  await loader.load(['forum'])
  expect(log).toEqual(['IArticles finds IBlocks', 'IBlocks finds IBlocks'])
})

test('an area that can’t be loaded keeps out only those that need it', async () => {
  const loader = createLoader()
  const failed = vi.fn()
  loadMember.mockRejectedValue(new TypeError('offline'))
  // `mockRejectedValue` lasts beyond this test, and the mock is shared by the whole file, so its
  // normal behaviour is put back.
  onTestFinished(() => void loadMember.mockImplementation(async () => moduleOf(IBlocks)))
  loader.loadAll(failed)
  await expect.poll(() => [...loader.loaded.value]).toEqual(['prospect'])
  expect(failed.mock.calls.map(([name]) => name).toSorted()).toEqual(['forum', 'member'])
})
