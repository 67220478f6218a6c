/*
 * Passes each model given to setFollowUser on to the subscribers of followUserController, and
 * keeps no list of its own.
 */
import type { FollowUserModel, IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

export class FollowUserService implements IFollowUserService {
  readonly followUserController = new EventSubject<FollowUserModel>()

  setFollowUser(model: FollowUserModel): void {
    this.followUserController.next(model)
  }
}
