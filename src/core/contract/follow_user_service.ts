import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

export interface FollowUserModel {
  /** In the ids of the kind: an author's tag where it is `prospect`. */
  readonly userId: number
  readonly isFollowed: boolean
  /** A listener takes no notice of other kinds. Without one, all are meant. */
  readonly kind?: FollowedUserType
}

/** Tells every open page that a user has been followed or unfollowed. */
export interface IFollowUserService {
  readonly followUserController: EventSubject<FollowUserModel>
  setFollowUser(model: FollowUserModel): void
}
export const IFollowUserService = serviceKey<IFollowUserService>('core.IFollowUserService')
