import { model, page } from '#/framework/vq_router2/page.ts'
import { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'

/*
 * Views of one line with the match's live score, which the areas with the scores have. They stand in a floating window,
 * not on a page of their own.
 */
const match = model(FloatingWindowMatchModel)
export const MatchScoreFootballFloatingScore = page()('MatchScoreFootballFloatingScore', { match })
export const MatchScoreBasketballFloatingScore = page()('MatchScoreBasketballFloatingScore', { match })
