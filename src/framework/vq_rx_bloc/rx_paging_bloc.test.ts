import { beforeEach, expect, test, vi } from 'vitest'
import { Empty, EmptyFailure, HasContent } from '#/framework/vq/empty_state.ts'
import { getNextPageIndex, Paging } from '#/framework/vq/paging.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'

class TestBloc extends RxPagingBloc<string> {
  readonly getPagingData = vi.fn<(pageIndex?: number) => Promise<Paging<string>>>()
}

let bloc: TestBloc
beforeEach(() => {
  bloc = new TestBloc()
})

/** Sets the answers to the next requests. */
function answer(...pages: (Paging<string> | Error)[]) {
  for (const page of pages) {
    if (page instanceof Error) bloc.getPagingData.mockRejectedValueOnce(page)
    else bloc.getPagingData.mockResolvedValueOnce(page)
  }
}

/** Sets the answer to the next request. It comes when the test calls the returned function. */
function answerLater(page: Paging<string>): () => void {
  let end = () => {}
  bloc.getPagingData.mockReturnValueOnce(new Promise((resolve) => (end = () => resolve(page))))
  return end
}

const askedPages = () => bloc.getPagingData.mock.calls.map(([pageIndex]) => pageIndex)

test('grows one list page by page, and stops behind the last page', async () => {
  answer(new Paging(['a'], 2), new Paging(['b'], 3), new Paging(['c']))
  await bloc.reload()
  const list = bloc.currentListItems
  await bloc.loadNext()
  expect(bloc.pagingView.value).toEqual({
    emptyState: new HasContent(['a', 'b']),
    itemList: ['a', 'b'],
    hasNext: true,
  })
  await bloc.loadNext()
  expect(bloc.pagingView.value).toEqual({
    emptyState: new HasContent(['a', 'b', 'c']),
    itemList: ['a', 'b', 'c'],
    hasNext: false,
  })
  expect(bloc.currentListItems).toBe(list)

  expect(await bloc.loadNext()).toBeInstanceOf(Success)
  expect(askedPages()).toEqual([undefined, 2, 3])
})

test('with a key nothing is listed twice', async () => {
  bloc = new TestBloc((item) => item)
  answer(new Paging(['a', 'b'], 2), new Paging(['b', 'c']))
  await bloc.reload()
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['a', 'b', 'c'])
})

test('the page behind none is the first', async () => {
  answer(new Paging(['a'], 2), new Paging(['b']))
  await bloc.loadNext()
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['a', 'b'])
})

test('a reload starts over', async () => {
  answer(new Paging(['a'], 2), new Paging(['b']), new Paging(['new'], 2), new Paging(['next']))
  await bloc.reload()
  await bloc.loadNext()
  await bloc.reload()
  expect(bloc.currentListItems).toEqual(['new'])
  expect(bloc.isHasNext.value).toBe(true)
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['new', 'next'])
})

test('all pages can be loaded again, and take the place of the list together', async () => {
  bloc = new TestBloc((item) => item)
  answer(new Paging(['a'], 2), new Paging(['b'], 3), new Paging(['c'], 4))
  for (let page = 0; page < 3; page++) await bloc.loadNext()

  answer(new Paging(['new'], 2), new Error('offline'))
  expect(await bloc.reloadPages()).toBeInstanceOf(Failure)
  expect(bloc.currentListItems).toEqual(['a', 'b', 'c'])

  answer(new Paging(['new', 'a'], 2), new Paging(['a', 'b'], 3))
  const end = answerLater(new Paging(['c'], 4))
  const reload = bloc.reloadPages()
  await vi.waitFor(() => expect(askedPages()).toHaveLength(8))
  expect(bloc.currentListItems).toEqual(['a', 'b', 'c'])
  end()
  await reload
  expect(bloc.currentListItems).toEqual(['new', 'a', 'b', 'c'])
  answer(new Paging(['d']))
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['new', 'a', 'b', 'c', 'd'])
  expect(askedPages().slice(3)).toEqual([undefined, 2, undefined, 2, 3, 4])

  answer(new Paging(['only']))
  await bloc.reloadPages()
  expect(bloc.pagingView.value).toMatchObject({ itemList: ['only'], hasNext: false })
})

test('a next page that fails costs nothing and is asked for again', async () => {
  answer(new Paging(['a'], 2), new Error('offline'), new Paging(['b']))
  const onError = vi.fn()
  await bloc.reload()
  expect(await bloc.loadNext(onError)).toBeInstanceOf(Failure)
  expect(onError).toHaveBeenCalledWith(new Error('offline'))
  expect(bloc.pagingView.value).toMatchObject({ itemList: ['a'], hasNext: true })
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['a', 'b'])
  expect(askedPages()).toEqual([undefined, 2, 2])
})

test('tells a list without items from one that failed', async () => {
  answer(new Error('offline'), new Paging([]))
  await bloc.reload()
  expect(bloc.pagingView.value.emptyState).toStrictEqual(new EmptyFailure(undefined, new Error('offline')))
  await bloc.reload()
  expect(bloc.pagingView.value.emptyState).toStrictEqual(new Empty())
})

test('a refresh outlives a next page that is asked for meanwhile, and both hear its outcome', async () => {
  answer(new Paging(['a'], 2))
  await bloc.reload()
  const refreshed = new Paging(['new'], 2)
  const end = answerLater(refreshed)
  const both = Promise.all([bloc.reload(), bloc.loadNext()])
  end()
  expect(await both).toEqual([new Success(refreshed), new Success(refreshed)])
  expect(bloc.currentListItems).toEqual(['new'])
})

test('a refresh takes the place of a next page that is still loading', async () => {
  answer(new Paging(['a'], 2))
  await bloc.reload()
  const end = answerLater(new Paging(['late'], 3))
  const next = bloc.loadNext()
  answer(new Paging(['new'], 2), new Paging(['next']))
  await bloc.reload()
  end()
  await next
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['new', 'next'])
  expect(askedPages()).toEqual([undefined, 2, undefined, 2])
})

test('a reload of several pages asks for no more of them once another has taken its place', async () => {
  answer(new Paging(['a'], 2), new Paging(['b'], 3), new Paging(['c']))
  await bloc.reload()
  await bloc.loadNext()
  await bloc.loadNext()
  bloc.getPagingData.mockClear()
  const end = answerLater(new Paging(['a'], 2))
  answer(new Paging(['d']))
  void bloc.reloadPages()
  bloc.beginAnew()
  end()
  await bloc.outcome()
  await Promise.resolve()
  expect([askedPages(), bloc.currentListItems]).toEqual([[undefined, undefined], ['d']])
})

test('a list that starts in the middle grows at both ends', async () => {
  answer(new Paging(['c'], 6, 4), new Paging(['a', 'b'], 5), new Paging(['d'], 7, 5))
  await bloc.reload()
  await bloc.reloadMore()
  await bloc.reloadMore()
  await bloc.loadNext()
  expect(bloc.currentListItems).toEqual(['a', 'b', 'c', 'd'])
  expect(bloc.isHasNext.value).toBe(true)
  expect(askedPages()).toEqual([undefined, 4, 6])
})

test('shows at once the list that the bloc itself publishes', () => {
  bloc.listItems.next(['own'])
  expect(bloc.pagingView.value).toMatchObject({ emptyState: new HasContent(['own']), itemList: ['own'] })
})

test.each([
  { reply: { PageIndex: 1, PageCount: 3 }, next: 2 },
  { reply: { PageIndex: '1', PageCount: '3' }, next: 2 },
  { reply: { PageIndex: 3, PageCount: 3 }, next: undefined },
  { reply: { PageIndex: 0, PageCount: 0 }, next: undefined },
])('behind $reply comes page $next', ({ reply, next }) => {
  expect(getNextPageIndex(reply)).toBe(next)
})

test('a paged reply without its number of pages is refused', () => {
  expect(() => getNextPageIndex({ PageIndex: 1 })).toThrow(SyntaxError)
})
