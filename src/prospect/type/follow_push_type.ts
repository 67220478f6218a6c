/** The requests that the buttons of an author can send. */
export enum FollowPushType {
  cancelFollow = -1,
  follow = 1,
  push = 2,
  cancelPush = 3,
}
