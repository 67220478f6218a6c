import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type { MyFollowModel } from '#/member/model/my_follow_model.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

/** Whom the user follows, of one kind. A change on any page shows here too. */
export class MyFollowedBloc extends RxPagingBloc<MyFollowModel> {
  private readonly kind: FollowedUserType
  private readonly memberService: IMemberService
  private readonly changes: { unsubscribe(): void }
  /** Since the last page came somebody was unfollowed, and all behind him have moved up on the server. */
  private hasMovedUp = false

  constructor(kind: FollowedUserType, memberService: IMemberService, followUserService: IFollowUserService) {
    super(({ userId }) => userId)
    this.kind = kind
    this.memberService = memberService
    this.changes = followUserService.followUserController.subscribe((change) => {
      if (change.kind === undefined || change.kind === kind) this.show(change.userId, change.isFollowed)
    })
  }

  async toggleFollow(userId: number, isFollow: boolean): Promise<Result> {
    const result = await this.memberService.toggleFollow(this.kind, userId, isFollow)
    // The button says it.
    return result instanceof Success ? new Success() : result
  }

  override dispose(): void {
    this.changes.unsubscribe()
    super.dispose()
  }

  protected async getPagingData(pageIndex?: number): Promise<Result<Paging<MyFollowModel>>> {
    // The page that came last now ends with users whom nobody has seen.
    const isAgain = pageIndex !== undefined && this.hasMovedUp
    const result = await this.memberService.getFollowedUser(this.kind, isAgain ? pageIndex - 1 : pageIndex)
    if (result instanceof Success) this.hasMovedUp = false
    return result
  }

  private show(userId: number, isFollowed: boolean): void {
    const users = this.currentListItems
    if (!users.some((user) => user.userId === userId)) return
    this.hasMovedUp ||= !isFollowed
    this.listItems.next(users.map((user) => (user.userId === userId ? { ...user, isFollowed } : user)))
  }
}
