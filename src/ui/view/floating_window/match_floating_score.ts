import { model, page } from '#/framework/vq_router2/page.ts'
import { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'

/* The live score of a match in one line. The areas of the score lists provide these views, which only stand in
   floating windows. */
const match = model(FloatingWindowMatchModel)
export const MatchScoreFootballFloatingScore = page()('MatchScoreFootballFloatingScore', { match })
export const MatchScoreBasketballFloatingScore = page()('MatchScoreBasketballFloatingScore', { match })
