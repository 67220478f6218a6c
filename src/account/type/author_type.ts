import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** Users who write for the app. */
export enum AuthorType {
  /** Writes articles. */
  prospect = 1,
}

export namespace AuthorType {
  export const of = enumLookup<AuthorType>(AuthorType)
}
