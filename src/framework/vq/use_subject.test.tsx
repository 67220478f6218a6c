/*
 * Checks which values of a subject get drawn. The view draws the goals on the page and also
 * reports them to a mock, so the tests can tell what is visible from what was drawn in between.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

interface Score {
  goals: number
}

const drawn = vi.fn()

function ScoreView({ score }: { score: ValueSubject<Score> }) {
  const goals = useSubject(score)?.goals
  drawn(goals)
  return <output>{goals ?? 'no score'}</output>
}

test('draws every value, also an object that was changed in place, and another subject', async () => {
  const score = new ValueSubject<Score>()
  const view = mount(<ScoreView score={score} />)
  const output = page.getByRole('status')
  await expect.element(output).toHaveTextContent('no score')

  const home = { goals: 1 }
  score.next(home)
  await expect.element(output).toHaveTextContent('1')
  home.goals++
  // The object is the same as before, so comparing values would find no change. The subject's
  // count goes from 1 to 2, and that redraws the view.
  score.next(home)
  await expect.element(output).toHaveTextContent('2')

  view.show(<ScoreView score={new ValueSubject({ goals: 7 })} />)
  await expect.element(output).toHaveTextContent('7')
  // Leaving the old subject happens in an effect, which may run after the new text is already
  // visible. Therefore this is polled.
  await expect.poll(() => score.hasListeners).toBe(false)
})

test('values that come together are drawn once', async () => {
  const score = new ValueSubject({ goals: 0 })
  mount(<ScoreView score={score} />)
  // Once the view listens, its first drawing is over, and the mock can be cleared.
  await vi.waitFor(() => expect(score.hasListeners).toBe(true))
  drawn.mockClear()
  score.next({ goals: 1 })
  // The count goes from 0 to 2 before a listener runs. When the view is told, it can read nothing
  // but the second score.
  score.next({ goals: 2 })
  await vi.waitFor(() => expect(drawn).toHaveBeenCalledWith(2))
  expect(drawn).not.toHaveBeenCalledWith(1)
})
