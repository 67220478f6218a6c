import { flag, optional, page, text } from '#/framework/vq_router2/page.ts'

/* `isDisableTitle` is set when the page stands inside another page that already has the title. */
export const MatchScoreBasketballScoreMain = page()('MatchScoreBasketballScoreMain', { isDisableTitle: flag })
export const MatchScoreBasketballSetting = page()('MatchScoreBasketballSetting', { isDisableTitle: flag })

/* The following views stand inside pages of other areas. */

/** Lets the user choose the layout of the rows. */
export const MatchScoreBasketballGoalLayout = page()('MatchScoreBasketballGoalLayout', {
  title: optional(text),
})

export const BasketballPushMyFollow = page()('BasketballPushMyFollow', { title: optional(text) })

export const BasketballTodayHotLeagues = page()('BasketballTodayHotLeagues')
