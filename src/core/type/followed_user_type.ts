import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The kinds of followed users. The servers have a list for each kind. The ids in these lists are different. */
export enum FollowedUserType {
  prospect = 1,
  plan = 2,
  guess = 3,
  forum = 4,
}

export namespace FollowedUserType {
  export const of = enumLookup<FollowedUserType>(FollowedUserType)
}
