import { AreaLoader } from '#/app/app_base/area_loader.ts'

/**
 * The areas that the first screen does without, under the names of their folders. A page waits for its own alone, and
 * all others load behind it.
 */
export const laterAreas = new AreaLoader({
  match_detail: {
    pages: ['MatchChat'],
    // Web pages in it may block authors.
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
  // The page is that of `match_detail`; which sections there are to choose from, the sports know.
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
  // Lets choose among the leagues of both sports.
  league_select: {
    pages: ['MatchDatabaseLeagueSelect'],
    needs: ['match_database_football', 'match_database_basketball'],
  },
  member: {
    pages: [
      'Login',
      'ELogin',
      'AccountLogin',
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
    // Sells the membership on the tab 我的.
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
  // The first screen of a new phone doesn't wait for the comments and likes of its articles.
  hub_article: { pages: ['HubNews'], needs: ['hub', 'post'] },
  cat: {
    pages: ['Cat'],
    load: () => import('#/cat/program.ts').then((file) => file.catModule),
  },
  message: {
    pages: ['Message', 'SenderMessage', 'Comment'],
    // Counts what is unread, and knows who is blocked.
    needs: ['member'],
    load: () => import('#/message/program.ts').then((file) => file.messageModule),
  },
  forum: {
    pages: ['Community', 'PlateDetail', 'PersonalHomePage', 'MyPublishTopic', 'MatchDetailsTopic'],
    // Comments and likes; whom the user has blocked.
    needs: ['post', 'member'],
    load: () => import('#/forum/program.ts').then((file) => file.forumModule),
  },
  prospect: {
    pages: ['Piazza', 'Prospect'],
    // Whom the user has blocked.
    needs: ['member'],
    load: () => import('#/prospect/program.ts').then((file) => file.prospectModule),
  },
  guess: {
    pages: ['Guess', 'MyGuess', 'MyPaidGuess'],
    // Has the red dots.
    needs: ['member'],
    load: () => import('#/guess/program.ts').then((file) => file.guessModule),
  },
  plan: {
    pages: ['Plan', 'MyPaidPlan'],
    load: () => import('#/plan/program.ts').then((file) => file.planModule),
  },
  // Knows who is blocked.
  web: { pages: ['Web'], needs: ['member'] },
})
