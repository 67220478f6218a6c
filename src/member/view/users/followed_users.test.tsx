/*
 * Checks for the kinds prospect, plan, guess and forum that a tap on a user's row asks the router
 * for the right address. A stub of the member service answers with one user, and a spy takes the
 * place of the navigation, so the target pages don't have to exist here.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { FollowUserService } from '#/core/service/follow_user_service.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Paging } from '#/framework/vq/paging.ts'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { FollowedUsers } from '#/member/view/users/followed_users.tsx'

// The same id 7 goes into a parameter whose name depends on the kind: `authorTagId`, `authorId` or
// `userId`.
test.each([
  [FollowedUserType.prospect, '/prospectauthorhome?authorTagId=7&isFromChatRoom=false'],
  [FollowedUserType.plan, '/planauthorhome?authorId=7'],
  [FollowedUserType.guess, '/guessuserhome?userId=7'],
  [FollowedUserType.forum, '/personalhomepage?userId=7'],
])('a row of the kind %s opens %s', async (kind, location) => {
  // Has to be in place before the tap, or the tap would start a real navigation.
  const open = vi.spyOn(router, 'navigatePath').mockResolvedValue(undefined)
  const lin = { userId: 7, userName: 'Lin', headerPic: '', descList: [], isFollowed: true }
  const getFollowedUser = async () => new Success(new Paging([lin], undefined))
  // The list is virtual and draws what fits into its view, so the frame gets a fixed height.
  mount(
    <div style={{ height: 400 }}>
      <FollowedUsers kind={kind} />
    </div>,
    {
      services: servicesOf(
        [IMemberService, { getFollowedUser }],
        [IFollowUserService, new FollowUserService()],
        [IUserLoginManager, { user: new ValueSubject<User | undefined>(User.fromJson(userJson)) }],
        [IToastService, {}],
      ),
    },
  )
  await page.getByRole('button', { name: 'Lin' }).click()
  expect(open).toHaveBeenCalledWith(location)
  // The spy sits on the shared `router`, so it is taken off before the next kind puts on its own.
  open.mockRestore()
})
