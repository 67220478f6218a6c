import { flag, optional, page, text } from '#/framework/vq_router2/page.ts'

/* `isDisableTitle` is set when the page stands inside another page that already has the title. */
export const MatchScoreFootballScoreMain = page()('MatchScoreFootballScoreMain', { isDisableTitle: flag })
export const MatchScoreFootballSetting = page()('MatchScoreFootballSetting', { isDisableTitle: flag })

/* The following views stand inside pages of other areas. */

/** Lets the user choose the layout of the rows. */
export const MatchScoreFootballGoalLayout = page()('MatchScoreFootballGoalLayout', { title: optional(text) })

export const FootballPushMyFollow = page()('FootballPushMyFollow', {
  title: optional(text),
  isShowPushDetail: optional(flag),
})

export const FootballTodayHotLeagues = page()('FootballTodayHotLeagues')
