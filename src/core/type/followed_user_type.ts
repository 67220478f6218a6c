import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** As what somebody is followed. The servers keep a list for each, with ids of its own. */
export enum FollowedUserType {
  prospect = 1,
  plan = 2,
  guess = 3,
  forum = 4,
}

export namespace FollowedUserType {
  export const of = enumLookup<FollowedUserType>(FollowedUserType)
}
