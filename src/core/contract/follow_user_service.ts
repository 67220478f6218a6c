import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

export interface FollowUserModel {
  /** The user's id. For the kind `prospect` it is an author's tag. */
  readonly userId: number
  readonly isFollowed: boolean
  /** The list in which the user is followed. Undefined means all lists. */
  readonly kind?: FollowedUserType
}

/** Tells all open pages when a user has been followed or unfollowed. */
export interface IFollowUserService {
  readonly followUserController: EventSubject<FollowUserModel>
  setFollowUser(model: FollowUserModel): void
}
export const IFollowUserService = serviceKey<IFollowUserService>('core.IFollowUserService')
