import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a user can block: an expert author, a forum user, a forum board. */
export enum BlacklistTargetType {
  prospectUser = 3,
  ballPubUser = 2,
  ballPub = 1,
}

export namespace BlacklistTargetType {
  export const of = enumLookup<BlacklistTargetType>(BlacklistTargetType)
}
