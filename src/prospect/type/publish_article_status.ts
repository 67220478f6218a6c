import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What became of an article that the user has sent. It has no status while nobody has read it. */
export enum PublishArticleStatus {
  refused = 2,
  published = 3,
}

export namespace PublishArticleStatus {
  export const of = enumLookup<PublishArticleStatus>(PublishArticleStatus)
}
