import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

export interface FollowUserModel {
  readonly userId: number
  readonly isFollowed: boolean
}

/** Tells every open page that a user has been followed or unfollowed. */
export interface IFollowUserService {
  readonly followUserController: EventSubject<FollowUserModel>
  setFollowUser(model: FollowUserModel): void
}
export const IFollowUserService = serviceKey<IFollowUserService>('core.IFollowUserService')
