/*
 * Checks that late or failed answers don't put the content of one choice under another. Each test
 * sends requests through a source that holds them open, answers them in an order of its own, and
 * reads the chosen key and the content in between. The count of requests at the end shows what was
 * asked.
 */
import { expect, test, vi } from 'vitest'
import { Failure, Success } from '#/framework/vq/result.ts'
import { LineOddsBloc } from '#/match_detail/odds/line_odds_bloc.ts'

/** A source whose requests wait until the test answers them. */
function slowSource() {
  const answers = new Map<string, (answer: unknown) => void>()
  const ask = vi.fn((...request: unknown[]) => {
    // The arguments joined by a space are the key: history(2, 'full') waits under '2 full',
    // companies('half') under 'half'.
    return new Promise<never>((resolve) => answers.set(request.join(' '), resolve as never))
  })
  const answer = async (request: string, reply: unknown) => {
    answers.get(request)!(reply)
    // The timer fires after the pending promise callbacks, so the bloc has handled the reply
    // before the test goes on.
    await new Promise((resolve) => setTimeout(resolve))
  }
  return { ask, answer, source: { companies: ask, history: ask } }
}

test('One line’s history never stands under another’s, whatever comes late or fails', async () => {
  const { ask, answer, source } = slowSource()
  const bloc = new LineOddsBloc<string, string>(source, 'full')
  bloc.setCurrentSelectOddsId(1)
  bloc.setCurrentSelectOddsId(2)
  await answer('2 full', new Success(['second']))
  await answer('1 full', new Success(['first']))
  expect(bloc.history.content.value).toEqual(['second'])

  bloc.setCurrentSelectOddsId(3)
  expect(bloc.history.content.value).toBeUndefined()
  await answer('3 full', new Failure())
  expect(bloc.history.content.value).toBeUndefined()

  bloc.setCurrentSelectOddsId(4)
  bloc.setCurrentSelectOddsId(4)
  expect(bloc.history.chosen.value).toBeUndefined()
  await answer('4 full', new Success(['closed']))
  expect(bloc.history.content.value).not.toEqual(['closed'])
  expect(ask).toHaveBeenCalledTimes(4)
})

test('Another part of the match closes the history, and only its own lines are shown', async () => {
  const { ask, answer, source } = slowSource()
  const bloc = new LineOddsBloc<string, string>(source, 'full')
  void bloc.companies.load()
  await answer('full', new Success(['lines of the match']))
  bloc.setCurrentSelectOddsId(1)
  bloc.setFilter('half')
  bloc.setFilter('quarter')
  expect([bloc.history.chosen.value, bloc.companies.content.value]).toEqual([undefined, undefined])
  await answer('quarter', new Failure())
  await answer('half', new Success(['lines of the half']))
  expect(bloc.companies.content.value).toBeUndefined()
  bloc.setCurrentSelectOddsId(1)
  expect(ask).toHaveBeenLastCalledWith(1, 'quarter')
  expect(ask).toHaveBeenCalledTimes(5)
})
