/** What a reader has to do to see the hidden part of a free topic, in the order in which authors choose. */
export enum FreeTopicViewType {
  like = 'like',
  follow = 'follow',
  unlimit = 'unlimit',
}
