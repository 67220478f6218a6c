import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { ForumRankModel } from '#/forum/model/user_models.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import type { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import { AuthorContentBloc } from '#/post/bloc/author_content_bloc.ts'

export class ForumRankBloc extends AuthorContentBloc<ForumRankModel[], IForumRemoteService> {
  private readonly type: ForumRankType

  constructor(
    type: ForumRankType,
    service: IForumRemoteService,
    currentUser: ICurrentUserService,
    followUserService: IFollowUserService,
  ) {
    super(service, currentUser, followUserService)
    this.type = type
  }

  protected fetch() {
    return this.service.getRankList(this.type)
  }

  protected authorsIn(authors: ForumRankModel[]) {
    return authors
  }
}
