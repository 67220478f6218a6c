/** The places inside pages that can have an advert. */
export enum NativeAdPlace {
  footballMatchDetailLive = 1,
  footballMatchDetailAnalyze = 2,
  basketballMatchDetailLive = 3,
  basketballMatchDetailAnalyze = 5,
}
