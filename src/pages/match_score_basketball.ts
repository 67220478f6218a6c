import { flag, optional, page, text } from '#/framework/vq_router2/page.ts'

/*
 * `isDisableTitle`: the page stands within another, which has the title.
 */
export const MatchScoreBasketballScoreMain = page()('MatchScoreBasketballScoreMain', { isDisableTitle: flag })
export const MatchScoreBasketballSetting = page()('MatchScoreBasketballSetting', { isDisableTitle: flag })

/*
 * Views that stand in the pages of other areas.
 */

/** Chooses the layout of the rows. */
export const MatchScoreBasketballGoalLayout = page()('MatchScoreBasketballGoalLayout', {
  title: optional(text),
})

export const BasketballPushMyFollow = page()('BasketballPushMyFollow', { title: optional(text) })

export const BasketballTodayHotLeagues = page()('BasketballTodayHotLeagues')
