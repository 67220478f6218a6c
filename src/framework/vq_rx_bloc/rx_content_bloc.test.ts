import { expect, test, vi } from 'vitest'
import { Empty, EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'

class TestBloc extends RxContentBloc<unknown> {
  readonly getContentData = vi.fn<() => Promise<unknown>>()
}

/** Creates a bloc that has loaded this content. */
async function loaded(content: unknown): Promise<TestBloc> {
  const bloc = new TestBloc()
  bloc.getContentData.mockResolvedValueOnce(content)
  await bloc.load()
  return bloc
}

test.each([
  { content: ['a'], state: new HasContent(['a']) },
  { content: 0, state: new HasContent(0) },
  { content: {}, state: new HasContent({}) },
  { content: [], state: new Empty() },
  { content: new Set(), state: new Empty() },
  { content: undefined, state: new Empty() },
])('shows $state.constructor.name for $content', async ({ content, state }) => {
  const bloc = await loaded(content)
  expect(bloc.content.value).toBe(content)
  expect(bloc.contentEmptyState.value).toStrictEqual(state)
})

test('takes the data out of a service’s result', async () => {
  const bloc = new TestBloc()
  const result = new Success(['a'], 'Fresh')
  bloc.getContentData.mockResolvedValueOnce(result)
  expect(await bloc.load()).toBe(result)
  expect(bloc.contentEmptyState.value).toEqual(new HasContent(['a']))
})

test.each([
  { error: new Failure({ message: 'Closed today' }), text: 'Closed today' },
  { error: new Failure({ message: 'Closed today' }), isAnswer: true, text: 'Closed today' },
  { error: new Failure({ message: '' }), text: undefined },
  { error: new Error('boom'), text: undefined },
])('shows the message of a failure, not that of an error: $error', async ({ error, isAnswer, text }) => {
  const bloc = new TestBloc()
  const heard: unknown[] = []
  bloc.contentProgress.subscribe((progress) => heard.push(progress?.kind))
  bloc.getContentData.mockImplementationOnce(async () => {
    if (isAnswer) return error
    throw error
  })

  expect(await bloc.load((thrown) => heard.push(thrown))).toEqual(Failure.from(error))
  expect(heard).toEqual([undefined, 'InProgress', error, 'Complete'])
  expect(bloc.contentEmptyState.value).toStrictEqual(new EmptyFailure(text, Failure.from(error).error))
})

test('shows loading from the start until a load ends, and loads only when asked', async () => {
  const bloc = new TestBloc()
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
  expect(bloc.getContentData).not.toHaveBeenCalled()

  bloc.getContentData.mockRejectedValueOnce(new Error('offline'))
  await bloc.load()
  void bloc.load()
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
})

test('keeps its content, and draws nothing anew, through a reload that fails or brings nothing', async () => {
  const bloc = await loaded('old')
  const shown = bloc.contentEmptyState.value
  bloc.getContentData.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(null)
  await bloc.load()
  await bloc.load()
  expect(bloc.content.value).toBe('old')
  expect(bloc.contentEmptyState.value).toBe(shown)
})

test('follows what the bloc itself publishes', async () => {
  const bloc = await loaded('old')
  const states: unknown[] = []
  bloc.contentEmptyState.subscribe((state) => states.push(state))
  bloc.content.next('old')
  bloc.content.next(undefined)
  bloc.contentEmptyState.next(new EmptyLoading())
  await Promise.resolve()
  expect(states).toEqual([new HasContent('old'), new HasContent('old'), new Empty(), new EmptyLoading()])
})

test('a newer load takes the place of one that hangs, for all code that waits', async () => {
  const bloc = new TestBloc()
  const onError = vi.fn()
  let fail = (_: Error) => {}
  bloc.getContentData
    .mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
    .mockResolvedValueOnce('new')
  expect(await Promise.all([bloc.load(onError), bloc.load()])).toEqual([
    new Success('new'),
    new Success('new'),
  ])

  fail(new Error('late'))
  await new Promise(setImmediate)
  expect(onError).not.toHaveBeenCalled()
  expect(bloc.contentEmptyState.value).toEqual(new HasContent('new'))
})

test('a disposed bloc changes nothing more, but code that waits still gets the result', async () => {
  const bloc = new TestBloc()
  const onError = vi.fn()
  bloc.getContentData.mockRejectedValueOnce(new Error('late'))
  const load = bloc.load(onError)
  bloc.dispose()
  expect(await load).toBeInstanceOf(Failure)
  expect(await bloc.load()).toBeInstanceOf(Failure)
  expect(onError).not.toHaveBeenCalled()
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyLoading)
  expect(bloc.getContentData).toHaveBeenCalledOnce()
})
