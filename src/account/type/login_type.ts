/** Where the credentials of a login without password come from. The servers use these numbers. */
export enum LoginType {
  wechat = 1,
  qq = 2,
  weibo = 3,
  /** The phone's carrier, which confirms the phone number. */
  oneClick = 6,
  visitor = 7,
}
