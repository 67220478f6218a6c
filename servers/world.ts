/*
 * Builds the state behind the endpoints, one whole world per call. The clock comes first because
 * the matches take it, and the same football and basketball objects are then handed to posts,
 * articles, predictions, plans and chat, so these all refer to the same matches. `Worlds` calls
 * `createWorld` once for the shared world and again for each named world that it doesn't hold,
 * which gives each its own clock.
 */
import { Accounts } from './accounts.ts'
import { Articles } from './articles/articles.ts'
import { ChatRooms } from './chat/chat_rooms.ts'
import { Clock } from './clock.ts'
import { Codes } from './codes.ts'
import { Predictions } from './guess/predictions.ts'
import { Disturbances } from './http/disturbances.ts'
import { Plans } from './plan/plans.ts'
import { Posts } from './posts/posts.ts'
import { Basketball } from './season/basketball.ts'
import { Football } from './season/football.ts'
import { Uploads } from './uploads.ts'
import { Packages } from './wallet/packages.ts'

/** All that the endpoints show and change. */
export interface World {
  /** The build settings of the app that is served: addresses, salts, keys. */
  readonly settings: Readonly<Record<string, string>>
  readonly clock: Clock
  readonly accounts: Accounts
  readonly codes: Codes
  readonly uploads: Uploads
  readonly disturbances: Disturbances
  readonly football: Football
  readonly basketball: Basketball
  readonly chat: ChatRooms
  readonly posts: Posts
  readonly articles: Articles
  readonly predictions: Predictions
  readonly plans: Plans
  readonly packages: Packages
}

/**
 * The constants stand in the order in which the constructors need them; the accounts take four of
 * them and so come after. The settings object is passed on uncopied, so worlds made from one
 * object share it.
 */
export function createWorld(settings: Record<string, string>): World {
  const clock = new Clock()
  const football = new Football(clock)
  const basketball = new Basketball(clock)
  const posts = new Posts(clock, football, basketball)
  const articles = new Articles(clock, football, basketball)
  const predictions = new Predictions(clock, { football, basketball })
  const plans = new Plans(clock, { football, basketball })
  return {
    settings,
    clock,
    accounts: new Accounts(clock, posts, articles, predictions, plans),
    codes: new Codes(),
    uploads: new Uploads(),
    disturbances: new Disturbances(),
    football,
    basketball,
    chat: new ChatRooms(clock, football, basketball),
    posts,
    articles,
    predictions,
    plans,
    packages: new Packages(),
  }
}
