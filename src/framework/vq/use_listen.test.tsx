/*
 * Checks that a mounted view receives events through its latest callback and leaves no
 * subscription behind when it is removed.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { EventSubject } from '#/framework/vq/subject.ts'
import { useListen } from '#/framework/vq/use_listen.ts'

const goals = new EventSubject<string>()
const hear = vi.fn()

function Listener({ match }: { match: string }) {
  useListen(goals, (goal) => hear(match, goal))
  return match
}

test('A view hears each event once, as it was drawn last, until it has gone', async () => {
  const { show, unmount } = mount(<Listener match="first" />)
  await expect.element(page.getByText('first')).toBeVisible()
  show(<Listener match="second" />)
  await expect.element(page.getByText('second')).toBeVisible()
  goals.next('1:0')
  await Promise.resolve()
  // The subscription dates from the first drawing, yet the event reaches the callback of the
  // second one. Subscribing again on each drawing isn't needed for that.
  expect(hear.mock.calls).toEqual([['second', '1:0']])
  unmount()
  expect(goals.hasListeners).toBe(false)
})
