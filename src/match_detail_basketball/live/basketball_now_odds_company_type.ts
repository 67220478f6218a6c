/** The bookmakers of the live odds, by the numbers that the servers know them by. */
export enum BasketballNowOddsCompanyType {
  macao = 1,
  yisheng = 2,
  crown = 3,
  bet365 = 8,
  weiD = 31,
}
