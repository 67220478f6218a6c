import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, optional, page, text } from '#/framework/vq_router2/page.ts'

/** The page about a user's predictions in the game, with their record. */
export const GuessUserHome = page()('GuessUserHome', {
  userId: int,
  defaultSportsType: optional(member(SportsType)),
})

/** The predictions that the user has bought. They stand in a tab of another page. */
export const MyPaidGuess = page()('MyPaidGuess')

/** The user's own predictions. */
export const MyGuess = page()('MyGuess')

/** The predictions on a match. They stand inside the match's page. */
export const GuessMatchDetail = page()('GuessMatchDetail', {
  sportsType: member(SportsType),
  scheduleId: int,
  homeName: optional(text),
  awayName: optional(text),
})

/** A row of good predictors whom the servers recommend. */
export const GuessRecommendedAuthor = page()('GuessRecommendedAuthor')
