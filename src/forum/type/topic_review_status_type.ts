import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** Whether others may see a topic. */
export enum TopicReviewStatusType {
  reviewing = 1,
  pass = 2,
  reject = 3,
}

export namespace TopicReviewStatusType {
  export const of = enumLookup<TopicReviewStatusType>(TopicReviewStatusType)
}
