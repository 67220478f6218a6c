import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What an article asks of its readers. */
export enum ArticlePayType {
  free = 1,
  /** They may reward it. */
  award = 2,
  fee = 3,
  /** To be one of the author's fans. */
  fans = 4,
}

export namespace ArticlePayType {
  export const fromValue = enumLookup<ArticlePayType>(ArticlePayType)
}
