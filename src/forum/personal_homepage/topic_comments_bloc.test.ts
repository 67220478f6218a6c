/*
 * Loads two pages through the real bloc and compares the joined list, mainly to see how much of
 * the second page is dropped as a repeat.
 */
import { expect, test } from 'vitest'
import type { TopicCommentModel } from '#/forum/model/user_models.ts'
import { TopicCommentsBloc } from '#/forum/personal_homepage/topic_comments_bloc.ts'
import { toPaging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'

// In the second case, "new up" and "up go" differ, but the list's last two equal the page's first
// two, so only "old" is added.
test.each([
  ['the same word many times', ['up', 'up'], ['go', 'up', 'up'], 'up up go up up'],
  ['a comment that has moved to the next page', ['new', 'up', 'go'], ['up', 'go', 'old'], 'new up go old'],
  ['nothing in common', ['new'], ['old'], 'new old'],
  ['an empty page', ['new'], [], 'new'],
])('the list of a user’s comments has %s', async (_, first, second, listed) => {
  const pages = [first, second].map((texts, index) =>
    toPaging(
      texts.map((content) => ({ content, topicTitle: 'Cup' }) as TopicCommentModel),
      { pageIndex: index + 1, pageCount: 2 },
    ),
  )
  // The default of 1 answers a first load without an index.
  const service = {
    getPersonalHomepageTopicComment: async (_: number, page = 1) => new Success(pages[page - 1]!),
  }
  const bloc = new TopicCommentsBloc(service, 7)
  await bloc.reload()
  await bloc.loadNext()
  expect(bloc.currentListItems.map(({ content }) => content).join(' ')).toBe(listed)
})
