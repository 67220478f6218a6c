import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What a user writes for the app. */
export enum AuthorType {
  /** Writes articles. */
  prospect = 1,
}

export namespace AuthorType {
  export const of = enumLookup<AuthorType>(AuthorType)
}
