/** The filters of the articles on the home tab 广场. The numbers are the servers'. */
export enum ArticleFilterType {
  following = 0,
  recommended = 1,
  winningStreak = 2,
  hitRate = 3,
  jingcai = 4,
  free = 5,
}
