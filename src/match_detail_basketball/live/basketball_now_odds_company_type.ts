/** The bookmakers of the live odds, with the servers' numbers for them. */
export enum BasketballNowOddsCompanyType {
  macao = 1,
  yisheng = 2,
  crown = 3,
  bet365 = 8,
  weiD = 31,
}
