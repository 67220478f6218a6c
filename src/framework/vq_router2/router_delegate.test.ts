/*
 * Drives a router through opening, replacing, closing and "back", and checks two views of it: the
 * stack of pages with addresses, and the whole screen with its layers from lowest to highest.
 * Openings are followed by name, so that their promises fill `results` as entries close. The
 * router and the results are made anew before each test, since the helpers share them.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { LayerOptions } from '#/framework/vq_router2/layer.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'

let router: KqRouterDelegate
/** The results of the closed pages and layers with their names, in the order of closing. */
let results: [string, unknown][]

/**
 * The promise of an opening ends only when that entry closes, so it is followed without being
 * awaited. Awaiting it here would hold up the test.
 */
const follow = (name: string, opening: Promise<unknown>) =>
  void opening.then((result) => results.push([name, result]))
const open = (...locations: string[]) => {
  for (const location of locations) follow(location, router.navigatePath(location))
}
/**
 * Returns the layer itself, so that a test can close it by code. Its content is just the name,
 * which `screen` reads back.
 */
const show = (name: string, options?: LayerOptions) => {
  const layer = router.showLayer<string>(() => name, options)
  follow(name, layer)
  return layer
}
const locations = () => router.stack.map((page) => page.location)
/** The names of all open pages and layers, the lowest first. */
const screen = () =>
  router.screen.value!.map(({ entry }) => ('location' in entry ? entry.location : entry.content(() => {})))

beforeEach(() => {
  router = new KqRouterDelegate()
  results = []
})

describe('the stack of pages', () => {
  // Opening A again closes the old A with `undefined`. Replacing C with C makes a new page,
  // although pushing the same location on top would not. Locations are compared exactly, so "c"
  // doesn't find "C".
  test.each<[string, () => void, string[], [string, unknown][]]>([
    ['pop gives its result', () => router.pop(5), ['A', 'B'], [['C', 5]]],
    ['"back" gives nothing', () => router.back(), ['A', 'B'], [['C', undefined]]],
    ['the location on top is not opened again', () => open('C'), ['A', 'B', 'C'], []],
    ['one further down moves up as a new page', () => open('A'), ['B', 'C', 'A'], [['A', undefined]]],
    ['a replacement', () => void router.navigatePathReplacement('D'), ['A', 'B', 'D'], [['C', undefined]]],
    [
      'a replacement by itself',
      () => void router.navigatePathReplacement('C'),
      ['A', 'B', 'C'],
      [['C', undefined]],
    ],
    ['remove takes the named page', () => router.remove('A'), ['B', 'C'], [['A', undefined]]],
    ['remove of an unknown one', () => router.remove('c'), ['A', 'B', 'C'], []],
    [
      'a new start',
      () => router.setNewRoutePath(new RoutePageStack('D')),
      ['D'],
      ['A', 'B', 'C'].map((name) => [name, undefined]),
    ],
  ])('%s', async (_name, act, stack, expected) => {
    open('A', 'B', 'C')
    act()
    await Promise.resolve()
    expect(locations()).toEqual(stack)
    await vi.waitFor(() => expect(results).toEqual(expected))
  })

  test('the last page stays', () => {
    open('A', 'B')
    router.remove('A')
    expect(router.isCanPop).toBe(false)
    router.remove('B')
    router.pop()
    expect(router.back()).toBe(false)
    expect(locations()).toEqual(['B'])
  })

  test('a page that was closed by a late answer closes no other one', async () => {
    open('A', 'B', 'C')
    // Holds B as an object, not by its location. The second `close` no longer finds it in the
    // stack, so C stays open and the result remains 1.
    const [, page] = router.stack
    router.close(page!, 1)
    router.close(page!, 2)
    expect(locations()).toEqual(['A', 'C'])
    await vi.waitFor(() => expect(results).toEqual([['B', 1]]))
  })
})

describe('layers', () => {
  test('lie in fixed levels over the page on top, and stay with their own page', async () => {
    open('home')
    show('window', { level: 'floating' })
    show('toast', { level: 'toast' })
    show('sheet')
    expect(screen()).toEqual(['home', 'window', 'sheet', 'toast'])
    open('match')
    show('goal', { level: 'alert' })
    // The sheet belongs to home and stays directly above it when match opens. The window and the
    // toast have no owner, so they move over match.
    expect(screen()).toEqual(['home', 'sheet', 'match', 'window', 'goal', 'toast'])
    show('menu')
    show('photos', { level: 'page' })
    show('share')
    expect(screen()).toEqual(['home', 'sheet', 'match', 'menu', 'photos', 'window', 'share', 'goal', 'toast'])
    const covered = router.screen.value!.filter((place) => place.isCovered)
    // `photos` is now the highest page. Below it lie home, sheet, match and menu.
    expect(covered).toHaveLength(4)

    // Closing match takes along menu, photos and share, which were opened over it. `goal` stays,
    // because an alert has no owner.
    router.pop()
    expect(screen()).toEqual(['home', 'window', 'sheet', 'goal', 'toast'])
    await vi.waitFor(() =>
      expect(results.map(([name]) => name)).toEqual(['match', 'menu', 'photos', 'share']),
    )
  })

  test('"back" closes one after the other, then the page', async () => {
    open('home', 'match')
    show('toast', { level: 'toast' })
    show('photos', { level: 'page' })
    show('confirm', { closedBy: 'back' })
    // `closedBy: 'none'` binds only the user; code can still close the layer.
    show('forced', { level: 'alert', barrier: 'dim', closedBy: 'none' }).close('done')
    for (const left of [
      ['home', 'match', 'photos', 'toast'],
      ['home', 'match', 'toast'],
      ['home', 'toast'],
    ]) {
      expect(router.back()).toBe(true)
      expect(screen()).toEqual(left)
    }
    // The toast is still open, but without a barrier it doesn't take "back", and the last page
    // can't be closed.
    expect(router.back()).toBe(false)
  })

  test('a dialog from before the first page lies over it', () => {
    show('consent')
    open('home')
    expect(screen()).toEqual(['home', 'consent'])
    expect(router.back()).toBe(true)
    expect(screen()).toEqual(['home'])
  })

  test('one that only code may close holds "back" off', () => {
    open('home', 'match')
    const loading = show('loading', { closedBy: 'none' })
    // True means that "back" was dealt with, even though nothing has closed.
    expect(router.back()).toBe(true)
    expect(screen()).toEqual(['home', 'match', 'loading'])
    loading.close()
    loading.close()
    expect(screen()).toEqual(['home', 'match'])
  })

  test('the newest handler takes "back" in place of closing', () => {
    open('home', 'editor')
    const [home, editor] = router.stack
    const ask = vi.fn()
    const fold = vi.fn()
    home!.onBack(() => expect.unreachable('a covered page is not asked'))
    editor!.onBack(ask)
    const stopFolding = editor!.onBack(fold)
    router.back()
    // With `fold` removed, the next "back" goes to `ask`, which was added earlier. Neither handler
    // closes the editor.
    stopFolding()
    router.back()
    expect([fold.mock.calls.length, ask.mock.calls.length]).toEqual([1, 1])
    expect(locations()).toEqual(['home', 'editor'])
  })
})
