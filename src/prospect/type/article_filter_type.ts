/** What the home tab can be filtered by; the numbers are the servers'. */
export enum ArticleFilterType {
  following = 0,
  recommended = 1,
  winningStreak = 2,
  hitRate = 3,
  jingcai = 4,
  free = 5,
}
