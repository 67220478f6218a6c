/*
 * Lists the users of one kind whom the user follows, and follows or unfollows them on the server.
 * The base class does the paging and gets the follow service, while this class supplies the
 * requests, both for the same `kind`.
 */
import { FollowedUsersBloc } from '#/account/bloc/followed_users_bloc.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { MyFollowModel } from '#/member/model/my_follow_model.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

export class MyFollowedBloc extends FollowedUsersBloc<MyFollowModel> {
  private readonly kind: FollowedUserType
  private readonly memberService: IMemberService

  constructor(kind: FollowedUserType, memberService: IMemberService, followUserService: IFollowUserService) {
    super(kind, followUserService)
    this.kind = kind
    this.memberService = memberService
  }

  /**
   * Leaves the list itself untouched and only reports the result. A failure is returned whole,
   * with its message.
   */
  async toggleFollow(userId: number, isFollow: boolean): Promise<Result> {
    const result = await this.memberService.toggleFollow(this.kind, userId, isFollow)
    // The server's message is left out, because the button shows the change.
    return result instanceof Success ? new Success() : result
  }

  /**
   * The first load comes without an index, which is passed on as undefined.
   */
  protected getPage(pageIndex?: number) {
    return this.memberService.getFollowedUser(this.kind, pageIndex)
  }
}
