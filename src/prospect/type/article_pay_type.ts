import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** What an article asks of its readers. */
export enum ArticlePayType {
  free = 1,
  /** Readers may reward the author. */
  award = 2,
  fee = 3,
  /** Only the author's fans may read it. */
  fans = 4,
}

export namespace ArticlePayType {
  export const fromValue = enumLookup<ArticlePayType>(ArticlePayType)
}
