/** What a reader has to do to see the hidden part of a free topic. Authors choose from these values in this order. */
export enum FreeTopicViewType {
  like = 'like',
  follow = 'follow',
  unlimit = 'unlimit',
}
