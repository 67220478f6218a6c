import { expect, test } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { UnsentComments } from '#/post/service/unsent_comments.ts'

const user = (userId: number) => ({ userId }) as CurrentUser

test.each([
  ['logs in to send it', [undefined, user(1)], 'well played'],
  ['logs out and in again', [user(1), undefined, user(1)], 'well played'],
  ['makes way for another user', [user(1), undefined, user(2)], ''],
])('a typed comment stays with its post unless the author %s', async (_, [first, ...later], text) => {
  const current = new ValueSubject<CurrentUser | undefined>(first)
  const comments = new UnsentComments({ user: current })
  comments.of(12).text.next('well played')
  for (const next of later) {
    current.next(next)
    await Promise.resolve()
  }
  expect([comments.of(12).text.value, comments.of(13).text.value]).toEqual([text, ''])
})
