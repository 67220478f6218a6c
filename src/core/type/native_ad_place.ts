/** Where a native advert sits. */
export enum NativeAdPlace {
  footballMatchDetailLive = 1,
  footballMatchDetailAnalyze = 2,
  basketballMatchDetailLive = 3,
  basketballMatchDetailAnalyze = 5,
}
