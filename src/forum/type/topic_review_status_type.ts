import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The result of a topic's review. Other users only see topics that have passed. */
export enum TopicReviewStatusType {
  reviewing = 1,
  pass = 2,
  reject = 3,
}

export namespace TopicReviewStatusType {
  export const of = enumLookup<TopicReviewStatusType>(TopicReviewStatusType)
}
