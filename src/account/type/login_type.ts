/** Where the credentials of a login without password come from. The servers know the numbers. */
export enum LoginType {
  wechat = 1,
  qq = 2,
  weibo = 3,
  /** The phone's carrier, who vouches for its number. */
  oneClick = 6,
  visitor = 7,
}
