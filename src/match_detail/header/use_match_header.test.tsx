/*
 * Mounts a view that uses the hook on a page whose visibility the test switches, with a fake feed
 * that counts watchers and load calls. The effects run after rendering, so each count is awaited
 * before the next step.
 */
import { expect, test, vi } from 'vitest'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { IMatchHeaderFeeds } from '#/match_detail/header/match_header_feed.ts'
import { useMatchHeader } from '#/match_detail/header/use_match_header.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { pulls } from '#/ui/view_kit/refresh/pulls.ts'

const sport = {} as MatchSport

function Scoreboard() {
  useMatchHeader(sport, 7)
  return null
}

test('A match is watched while its page is in sight, and a pull there asks for it', async () => {
  let watchers = 0
  // The returned function becomes the cleanup of the hook's effect, so the count falls again when
  // the page is hidden or unmounted.
  const watch = () => {
    watchers++
    return () => watchers--
  }
  const load = vi.fn()
  const feeds = { feedOf: () => ({ watch, load }) as never }
  const page = (isVisible: boolean) => (
    <VisibleContext value={isVisible}>
      <Scoreboard />
    </VisibleContext>
  )
  const { show, unmount } = mount(page(true), { services: servicesOf([IMatchHeaderFeeds, feeds]) })
  await vi.waitFor(() => expect(watchers).toBe(1))
  pulls.next()
  await vi.waitFor(() => expect(load).toHaveBeenCalledOnce())
  show(page(false))
  await vi.waitFor(() => expect(watchers).toBe(0))
  // This pull comes while the page is hidden and must be dropped, not saved up: the count of loads
  // is still one after the page returns.
  pulls.next()
  show(page(true))
  await vi.waitFor(() => expect(watchers).toBe(1))
  expect(load).toHaveBeenCalledOnce()
  unmount()
  await vi.waitFor(() => expect(watchers).toBe(0))
})
