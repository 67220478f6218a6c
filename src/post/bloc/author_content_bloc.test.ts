import { expect, onTestFinished, test, vi } from 'vitest'
import type { CurrentUser } from '#/core/contract/current_user_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { AuthorContentBloc } from '#/post/bloc/author_content_bloc.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

class Authors extends AuthorContentBloc<AuthorModel[], IDispose> {
  readonly fetch = vi.fn<() => Promise<Result<AuthorModel[]>>>()
  override readonly onFollowed = vi.fn()

  protected authorsIn(authors: AuthorModel[]) {
    return authors
  }
}

/** Nobody is followed in the answer. */
const answer = () => new Success([1, 2].map((userId) => ({ userId, userName: '', isFollowed: false })))

test('an author who is followed while the authors load stays followed', async () => {
  const follows = new FollowUserService()
  const user = new ValueSubject<CurrentUser | undefined>(undefined)
  const bloc = new Authors({ dispose() {} }, { user }, follows)
  onTestFinished(() => bloc.dispose())
  const followed = () => bloc.content.value?.filter((it) => it.isFollowed).map(({ userId }) => userId)
  bloc.fetch.mockImplementation(async () => answer())
  await bloc.load()

  let end = () => {}
  bloc.fetch.mockReturnValueOnce(new Promise((resolve) => (end = () => resolve(answer()))))
  const load = bloc.load()
  for (const kind of [FollowedUserType.forum, FollowedUserType.plan])
    follows.setFollowUser({ userId: kind === FollowedUserType.forum ? 1 : 2, isFollowed: true, kind })
  await Promise.resolve()
  expect(followed()).toEqual([1])
  end()
  await load
  expect(followed()).toEqual([1])
  expect(bloc.onFollowed, 'what is open only to followers may have to be asked for again').toHaveBeenCalled()

  await bloc.load()
  expect(followed(), 'a newer answer counts').toEqual([])
})
