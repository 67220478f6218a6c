/*
 * Drives the search page in a real browser against a mocked remote service and an in-memory
 * storage. The page is mounted once and goes through a good search, a failed one, the way back and
 * a tap on an earlier word. The steps build on each other: what the first two searches store is
 * what the list shows after going back, and the final check reads the same storage. So a step
 * can't be moved or removed without changing what the later ones expect.
 */
import { create } from '@bufbuild/protobuf'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ProspectSearch } from '#/pages/prospect.ts'
import { SearchResultModel } from '#/prospect/model/search_models.ts'
import { SearchResultsSchema } from '#/prospect/protos/search_pb.ts'
import { ProspectSearchPage } from '#/prospect/search/prospect_search_page.tsx'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'

/**
 * Both the blacklist and two of the found articles use this id, which ties what is blocked to what
 * has to vanish.
 */
const blockedId = 9
/**
 * Kept outside the test, so that its last line can read what the page has stored.
 */
const storage = memoryStorage()
const searchArticles = vi.fn<(keyword: string) => Promise<Result<SearchResultModel>>>()
PageRouter.register(route(ProspectSearch, () => <ProspectSearchPage />))

/**
 * Articles 1 and 1 differ only in `authorFrom`, so they collide unless the key has the origin in
 * it. The last two rows have the same author id, but only the one with `authorFrom: 1` belongs to
 * a blocked author.
 */
const found = (word: string) =>
  new Success(
    new SearchResultModel(
      create(SearchResultsSchema, {
        authors: [{ authorId: 1, authorName: `Author ${word}`, authorFrom: 1 }],
        articles: [
          { articleId: 1, authorId: 1, articleTitle: `Title ${word}`, authorFrom: 1 },
          { articleId: 1, authorId: blockedId, articleTitle: 'Topic', authorFrom: 2 },
          { articleId: 2, authorId: blockedId, articleTitle: 'Blocked', authorFrom: 1 },
        ],
        pageIndex: 1,
        pageCount: 1,
      }),
    ),
  )

test('a search shows its own authors and articles; "back" leads to the earlier searches', async () => {
  const location = '/prospectsearch'
  mountAt(location, {
    services: servicesOf(
      [IStorage, storage],
      [IProspectRemoteService, { searchArticles, dispose() {} }],
      [IToastService, { show: () => () => {} }],
      [
        IBlacklistService,
        {
          // Id 9 is blocked as a `prospectUser` only. For the other kind of user the list is
          // empty, so "Topic" stays although its author also has the id 9.
          blacklists: (type) =>
            new ValueSubject(type === BlacklistTargetType.prospectUser ? [{ id: blockedId, name: '' }] : []),
        },
      ],
    ),
  })
  const box = page.getByRole('searchbox')
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  // Only the word "(b" fails. Any other word finds rows that carry it in their titles, so the
  // checks can tell whose results are on the screen.
  searchArticles.mockImplementation(async (word) => (word === '(b' ? new Failure() : found(word)))

  await userEvent.fill(box, 'a')
  await userEvent.keyboard('{Enter}')
  await expect.element(button('Title a')).toBeVisible()
  await expect.element(button('Author a')).toBeVisible()
  await expect.element(button('Topic')).toBeVisible()
  await expect.element(button('Blocked')).not.toBeInTheDocument()

  await userEvent.fill(box, '(b')
  await userEvent.keyboard('{Enter}')
  // The button with this text stands where the results would be when loading fails.
  await expect.element(button('加载失败')).toBeVisible()
  // The failed search must not keep the authors of the search before it.
  await expect.element(button('Author a')).not.toBeInTheDocument()

  // The page handles this itself: it empties the field and shows the history instead of leaving.
  router.back()
  // A word is remembered when its search starts, so the one that failed is listed too.
  await expect.element(button('(b')).toBeVisible()
  await expect.element(box).toHaveValue('')
  // Without `exact`, "a" would match every button with that letter somewhere in its name.
  await userEvent.click(page.getByRole('button', { name: 'a', exact: true }))
  await expect.element(button('Title a')).toBeVisible()
  // The tap moved "a" to the front of what was "(b", "a", and didn't add it twice.
  expect(storage.getStringList('Prospect.prospectSearchRecord')).toEqual(['a', '(b'])
})
