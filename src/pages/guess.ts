import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, optional, page, text } from '#/framework/vq_router2/page.ts'

/** How well a user predicts results. */
export const GuessUserHome = page()('GuessUserHome', {
  userId: int,
  defaultSportsType: optional(member(SportsType)),
})

/** The predictions that the user has bought, as a tab. */
export const MyPaidGuess = page()('MyPaidGuess')

/** The user's own predictions. */
export const MyGuess = page()('MyGuess')

/** The predictions on a match, which stand in the match's page. */
export const GuessMatchDetail = page()('GuessMatchDetail', {
  sportsType: member(SportsType),
  scheduleId: int,
  homeName: optional(text),
  awayName: optional(text),
})

/** Good predictors whom the servers recommend, side by side. */
export const GuessRecommendedAuthor = page()('GuessRecommendedAuthor')
