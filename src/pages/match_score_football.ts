import { flag, optional, page, text } from '#/framework/vq_router2/page.ts'

/*
 * `isDisableTitle`: the page stands within another, which has the title.
 */
export const MatchScoreFootballScoreMain = page()('MatchScoreFootballScoreMain', { isDisableTitle: flag })
export const MatchScoreFootballSetting = page()('MatchScoreFootballSetting', { isDisableTitle: flag })

/*
 * Views that stand in the pages of other areas.
 */

/** Chooses the layout of the rows. */
export const MatchScoreFootballGoalLayout = page()('MatchScoreFootballGoalLayout', { title: optional(text) })

export const FootballPushMyFollow = page()('FootballPushMyFollow', {
  title: optional(text),
  isShowPushDetail: optional(flag),
})

export const FootballTodayHotLeagues = page()('FootballTodayHotLeagues')
