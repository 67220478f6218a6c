import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The result when the user's article is reviewed. Undefined until then. */
export enum PublishArticleStatus {
  refused = 2,
  published = 3,
}

export namespace PublishArticleStatus {
  export const of = enumLookup<PublishArticleStatus>(PublishArticleStatus)
}
