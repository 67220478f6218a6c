import { AreaLoader } from '#/app/app_base/area_loader.ts'

/**
 * The areas that the first screen doesn't need, by the names of their folders. They load in the background. A page that
 * is opened earlier waits only for its own area and for those that it needs.
 */
export const laterAreas = new AreaLoader({
  match_detail: {
    pages: ['MatchChat'],
    // The user can block authors on the web pages inside these pages.
    needs: ['member'],
    load: () => import('#/match_detail/program.ts').then((file) => file.matchDetailModule),
  },
  match_detail_football: {
    pages: [
      'FootballMatchDetail',
      'FootballTextLive',
      'FootballMatchProbability',
      'FootballJcOddsDetail',
      'FootballSBOddsDetail',
      'FootballCornerOddsDetail',
      'FootballTeamHomePage',
    ],
    needs: ['match_detail'],
    load: () => import('#/match_detail_football/program.ts').then((file) => file.matchDetailFootballModule),
  },
  match_detail_basketball: {
    pages: ['BasketballMatchDetail', 'BasketballTextLive', 'BasketbalOddsDetails', 'BasketballTeamMain'],
    needs: ['match_detail'],
    load: () =>
      import('#/match_detail_basketball/program.ts').then((file) => file.matchDetailBasketballModule),
  },
  // The page belongs to `match_detail`, but the list of sections comes from the two sports.
  match_sections: {
    pages: ['Personalization'],
    needs: ['match_detail_football', 'match_detail_basketball'],
  },
  match_database: {
    pages: [],
    load: () => import('#/match_database/program.ts').then((file) => file.matchDatabaseModule),
  },
  match_database_football: {
    pages: ['MatchDatabaseFootball'],
    needs: ['match_database'],
    load: () =>
      import('#/match_database_football/program.ts').then((file) => file.matchDatabaseFootballModule),
  },
  match_database_basketball: {
    pages: ['MatchDatabaseBasketball'],
    needs: ['match_database'],
    load: () =>
      import('#/match_database_basketball/program.ts').then((file) => file.matchDatabaseBasketballModule),
  },
  // The page lets the user choose among the leagues of both sports.
  league_select: {
    pages: ['MatchDatabaseLeagueSelect'],
    needs: ['match_database_football', 'match_database_basketball'],
  },
  member: {
    pages: [
      'Login',
      'ELogin',
      'AccountLogin',
      'VisitorLogin',
      'WechatLogin',
      'QQLogin',
      'WeiboLogin',
      'ForgetPassword',
      'PersonalFile',
      'BindPhone',
      'IdentifyVerification',
      'Feedback',
      'Report',
      'PreferenceSetting',
      'MyFollow',
      'MyBlacklist',
      'MyPublish',
      'MineMain',
      'QrCodeScanner',
      'ScanLoginConfirm',
    ],
    // The tab 我的 sells the membership.
    needs: ['wallet'],
    load: () => import('#/member/program.ts').then((file) => file.memberModule),
  },
  wallet: {
    pages: [
      'Recharge',
      'MyCoupon',
      'ExpiredCoupon',
      'CouponPay',
      'MoneyExchange',
      'BindBankCard',
      'PayedRecord',
      'CheckIn',
      'MatchDetailVip',
    ],
    load: () => import('#/wallet/program.ts').then((file) => file.walletModule),
  },
  post: {
    pages: [],
    load: () => import('#/post/program.ts').then((file) => file.postModule),
  },
  hub: {
    pages: ['BallHub'],
    load: () => import('#/hub/program.ts').then((file) => file.hubModule),
  },
  // The comments and likes of articles. An entry of its own keeps the first screen of a new phone from waiting for
  // them.
  hub_article: { pages: ['HubNews'], needs: ['hub', 'post'] },
  cat: {
    pages: ['Cat'],
    load: () => import('#/cat/program.ts').then((file) => file.catModule),
  },
  message: {
    pages: ['Message', 'SenderMessage', 'Comment'],
    // For the numbers of unread messages and the list of blocked users.
    needs: ['member'],
    load: () => import('#/message/program.ts').then((file) => file.messageModule),
  },
  forum: {
    pages: ['Community', 'PlateDetail', 'PersonalHomePage', 'MyPublishTopic', 'MatchDetailsTopic'],
    // For comments, likes and the list of blocked users.
    needs: ['post', 'member'],
    load: () => import('#/forum/program.ts').then((file) => file.forumModule),
  },
  prospect: {
    pages: ['Piazza', 'Prospect'],
    // For the list of blocked users.
    needs: ['member'],
    load: () => import('#/prospect/program.ts').then((file) => file.prospectModule),
  },
  guess: {
    pages: ['Guess', 'MyGuess', 'MyPaidGuess'],
    // For the red dots, and for the prices of predictions.
    needs: ['member', 'wallet'],
    load: () => import('#/guess/program.ts').then((file) => file.guessModule),
  },
  plan: {
    pages: ['Plan', 'MyPaidPlan'],
    load: () => import('#/plan/program.ts').then((file) => file.planModule),
  },
  // For the list of blocked users.
  web: { pages: ['Web'], needs: ['member'] },
})
