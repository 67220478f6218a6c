/*
 * Operates the filter button by clicks in a browser and checks two results: the query of the last
 * request for articles, and the tick on the button. The bloc and the router are real, and only the
 * service is faked. `start` creates the bloc and mounts the page, so calling it twice with one
 * storage imitates a restart.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ArticleCategoryBloc } from '#/prospect/feed/article_category_bloc.ts'
import { FeedFilterButton } from '#/prospect/feed/feed_filter_button.tsx'
import type { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

const Feed = declarePage()('Feed')
/**
 * The replies can all fail, since the test looks at the queries and not at rows.
 */
const fetchArticleProList = vi.fn<IProspectRemoteService['fetchArticleProList']>(async () => new Failure())
const menu = {
  authorDic: new Map([[1, 'Ann']]),
  sclassDic: new Map([
    [36, '英超'],
    [31, '西甲'],
  ]),
  articleCatagory: new Map([
    [0, '全部'],
    [1, '免费'],
  ]),
}
const service: Partial<IProspectRemoteService> = {
  fetchArticleProList,
  fetchProspectFilterMenu: async () => new Success(menu),
}
/**
 * The route reads this variable when it draws, so `start` must set it before mounting.
 */
let bloc: ArticleCategoryBloc
PageRouter.register(route(Feed, () => <FeedFilterButton bloc={bloc} />))

function start(storage: IStorage) {
  const user = new ValueSubject(undefined)
  bloc = new ArticleCategoryBloc('9', 'hot', service as IProspectRemoteService, storage, { user })
  return mountAt('/feed')
}
const button = (name: string) => page.getByRole('button', { name })
const filter = button('筛选')
/**
 * Counts the icons in the button: two mean that the tick is there beside the usual one.
 */
const hasTick = () => filter.element().querySelectorAll('svg').length === 2

test('a filter with everything chosen leaves no article out, and one that does shows a tick, also after a restart', async () => {
  const storage = memoryStorage()
  const app = start(storage)
  await filter.click()
  await button('赛事筛选').click()
  await button('英超').click()
  await button('确认').click()
  // Both leagues are ticked at first, so a click on 英超 takes out 36 and leaves 31.
  await vi.waitFor(() => expect(fetchArticleProList.mock.lastCall?.[0].sclassIds).toEqual([31]))
  await expect.poll(hasTick).toBe(true)

  await filter.click()
  await button('赛事筛选').click()
  await button('全选').click()
  await button('确认').click()
  // With both leagues ticked again the ids are missing from the query, instead of being sent as a
  // full list.
  await vi.waitFor(() => expect(fetchArticleProList.mock.lastCall?.[0].sclassIds).toBeUndefined())
  await expect.poll(hasTick).toBe(false)

  await filter.click()
  // This is type 1, which differs from the unfiltered 0 and goes into the storage. The league
  // filter has been lifted by now, so after the restart the tick can come only from the stored
  // type.
  await page.getByText('免费').click()
  app.unmount()
  start(storage)
  await expect.element(filter).toBeVisible()
  await expect.poll(hasTick).toBe(true)
})
