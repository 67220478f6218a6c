/*
 * Checks the feed bloc against a fake service whose replies and delays each test sets itself.
 * `setUp` builds the bloc on a storage backed by a map and on a user subject that a test can
 * change. The expectations compare row keys: an article has its plain id, and a promotion has its
 * page and article id, so '2 3' is promotion 3 on page 2.
 */
import { expect, test, vi } from 'vitest'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { ArticleCategoryBloc, feedRowKey } from '#/prospect/feed/article_category_bloc.ts'
import type { ArticleFeedModel, ArticlePromotionModel } from '#/prospect/model/article_models.ts'
import type { ArticleProQuery, IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

const promoted = (articleId: number, pos: number): ArticlePromotionModel => ({
  articleId,
  pos,
  title: '',
  labelName: '',
})
/** A page of ten articles, numbered from `first`. */
const pageOf = (first: number, promotions: ArticlePromotionModel[] = [], nextPageIndex?: number) =>
  new Success({
    items: Array.from({ length: 10 }, (_, index) => ({ content: { id: first + index } })),
    promotions,
    nextPageIndex,
  } as unknown as ArticleFeedModel)

/**
 * All blocs from `create` share the map `stored`, so a second one sees what the first has saved,
 * as after a restart.
 */
function setUp() {
  const stored = new Map<string, number>()
  const fetchArticleProList = vi.fn<IProspectRemoteService['fetchArticleProList']>()
  const user = new ValueSubject<ICurrentUserService['user']['value']>(undefined)
  const create = () =>
    new ArticleCategoryBloc(
      '9',
      'hot',
      {
        fetchArticleProList,
        // The constructor loads this menu at once, so the method has to exist. Its failure has no
        // effect on the feed.
        fetchProspectFilterMenu: async () => new Failure(),
        dispose() {},
      } as Partial<IProspectRemoteService> as IProspectRemoteService,
      {
        getInt: (key: string, defValue: number) => stored.get(key) ?? defValue,
        putInt: async (key: string, value: number) => Boolean(stored.set(key, value)),
      } as Partial<IStorage> as IStorage,
      { user },
    )
  const bloc = create()
  return { bloc, create, fetchArticleProList, user, rows: () => bloc.currentListItems.map(feedRowKey) }
}

test('promotions stand at their places on each page, but not if a place is taken or behind the end', async () => {
  const { bloc, fetchArticleProList, rows } = setUp()
  // The articles are 10 to 19. Promotion 1 goes to index 0 and promotion 2 to index 3, before
  // article 12. Promotion 3 finds promotion 2 at index 3 and is dropped. By then there are 12 rows
  // with the indexes 0 to 11, so 12 and -1 find no row.
  const promotions = [promoted(1, 0), promoted(2, 3), promoted(3, 3), promoted(4, 12), promoted(5, -1)]
  // The second reply brings no promotions, so those on page 2 must come from the first reply.
  fetchArticleProList.mockResolvedValueOnce(pageOf(10, promotions, 2)).mockResolvedValueOnce(pageOf(20))
  await bloc.reload()
  await bloc.loadNext()
  expect(rows().slice(0, 5)).toEqual(['1 1', '10', '11', '1 2', '12'])
  expect(rows().slice(12, 17)).toEqual(['2 1', '20', '21', '2 2', '22'])
  // Each page has ten articles and two promotions, which makes 24 rows.
  expect(rows()).toHaveLength(24)
})

test('after quick choices the feed of the last one is shown with its own promotions, even if others answer later', async () => {
  const { bloc, fetchArticleProList, rows } = setUp()
  // The reply for `slow` takes 40 ms and the one for `last` 10 ms, so the older request answers
  // when the newer feed is already there. The wait of 60 ms below covers both.
  const feeds: Record<string, [delay: number, first: number, promotion: number]> = {
    hot: [0, 10, 1],
    slow: [40, 20, 2],
    last: [10, 30, 3],
  }
  fetchArticleProList.mockImplementation(async ({ subMenu }: ArticleProQuery, pageIndex?: number) => {
    const [delay, first, promotion] = feeds[subMenu!]!
    // Later pages have no promotions of their own, so the row '2 3' shows which promotions the
    // bloc has kept.
    if (pageIndex) return pageOf(100)
    await wait(delay)
    return pageOf(first, [promoted(promotion, 0)], 2)
  })
  await bloc.reload()
  bloc.setSelectedSubMenu('slow')
  bloc.setSelectedSubMenu('last')
  // A choice empties the rows at once, before any reply.
  expect(rows()).toEqual([])
  await wait(60)
  expect(rows().slice(0, 2)).toEqual(['1 3', '30'])
  await bloc.loadNext()
  // The first page has 11 rows, so index 11 is the start of the second.
  expect(rows().slice(11, 13)).toEqual(['2 3', '100'])
})

test('another user gets another feed, and the kind of articles is kept for the next start', async () => {
  const { bloc, create, fetchArticleProList, user } = setUp()
  fetchArticleProList.mockResolvedValue(pageOf(10))
  await bloc.reload()
  const someone = { userId: 1 } as NonNullable<typeof user.value>
  user.next(someone)
  await wait(0)
  // This is a new object with the same user id, and 'hot' is already selected. Neither may load
  // again, so the two calls are the first load and the one for user 1.
  user.next({ ...someone })
  bloc.setSelectedSubMenu('hot')
  await wait(0)
  expect(fetchArticleProList).toHaveBeenCalledTimes(2)

  bloc.setCostType(2)
  expect(create().choice.value.costType).toBe(2)
})
