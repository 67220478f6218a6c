/** What a user asks for with an author's buttons. */
export enum FollowPushType {
  cancelFollow = -1,
  follow = 1,
  push = 2,
  cancelPush = 3,
}
