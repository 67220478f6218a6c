/** The order of a board's topics. */
export enum TopicOrderType {
  latestReply = 1,
  latestPublish = 2,
}
