/*
 * Checks that blocs are created and disposed in step with the views that own them. The mocks
 * record each creation, drawing and disposal by team name, so the tests can compare how many blocs
 * were made and which were given up.
 */
import { lazy, type ReactNode, Suspense } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { mount } from '#/framework/vq/mount.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'

const dispose = vi.fn()
const make = vi.fn((team: string) => ({ team, dispose: () => dispose(team) }))
const drawn = vi.fn()

function TeamView({ team, children }: { team: string; children?: ReactNode }) {
  drawn(useBloc(() => make(team)).team)
  return children
}

beforeEach(() => {
  vi.clearAllMocks()
  // Other clocks stay real, so React draws as usual while the timer that looks for unmounted blocs
  // waits to be advanced.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
})
afterEach(() => void vi.useRealTimers())

/** Waits until React has finished, and until forgotten blocs have been disposed. */
const settled = async () => {
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  // This goes well past the ten seconds after which `useBloc` disposes a bloc whose view was not
  // mounted.
  await vi.advanceTimersByTimeAsync(60_000)
}

test('a view keeps one bloc for its life, and disposes it once', async () => {
  const view = mount(<TeamView key={1} team="home" />)
  await settled()
  view.show(<TeamView key={1} team="changed" />)
  await settled()
  expect(make.mock.calls).toEqual([['home']])
  // The timer from the first drawing has run by now. It left the bloc alone because the view is
  // mounted.
  expect(dispose).not.toHaveBeenCalled()

  // Another key makes React remove the old view and mount a new one, so the cleanup of the old
  // effect disposes the first bloc.
  view.show(<TeamView key={2} team="away" />)
  await settled()
  expect(drawn).toHaveBeenLastCalledWith('away')
  expect(dispose.mock.calls).toEqual([['home']])

  view.unmount()
  await settled()
  expect(make).toHaveBeenCalledTimes(2)
  expect(dispose.mock.calls).toEqual([['home'], ['away']])
})

test('leaves no bloc behind when code of an inner view must be loaded first', async () => {
  const Inner = lazy(async () => ({ default: () => <output>there</output> }))
  mount(
    <Suspense>
      <TeamView team="home">
        <Inner />
      </TeamView>
    </Suspense>,
  )
  await vi.waitFor(() => expect(document.querySelector('output')).not.toBeNull())
  await settled()
  expect(make.mock.calls.length).toBeGreaterThan(1)
  // The one bloc that remains belongs to the mounted view. If two were made, one must be gone.
  expect(dispose).toHaveBeenCalledTimes(make.mock.calls.length - 1)
})
