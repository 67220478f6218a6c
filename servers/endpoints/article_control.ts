/*
 * Lets a tester list the published articles, add one by an expert, and refuse or publish an
 * existing one. All three orders work on the shared `articles.published`, so an id from the list
 * or from a new article is what the order with `{id}` expects. Input is checked before anything
 * changes, and a bad order is answered with its reason.
 */
import { PayType } from '../articles/article.ts'
import { Review, reviewNames } from '../articles/articles.ts'
import { articlesAbout } from '../articles/match_articles.ts'
import { authorOf } from '../cast.ts'
import { isWrittenAbout } from '../experts.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'
import { subjectOf } from '../posts/match_articles.ts'
import { hasTeams } from '../season/calendar.ts'

/**
 * The default match is a football match. A basketball match must be named by its number.
 */
export const articleOrders = `
GET  /control/article              what was published since the start
POST /control/article              author=1102 (the author's tag)  match=83767749 (default: the next one)  price=0
POST /control/article/{id}         status=2 (refused) | 3 (published)`

/** Orders of `/control/`: add an article by an expert, or decide whether a user's article is published. */
export default endpoints((world) => {
  const { articles, football, basketball, clock } = world
  return [
    get('control', '/article', () =>
      json(
        articles.published.map((published) => ({
          id: published.article.id,
          title: published.article.title,
          status: reviewNames[articles.reviewOf(published)],
        })),
      ),
    ),

    post('control', '/article', ({ query: { author, match, price = '0' } }) => {
      const writer = authorOf(Number(author))
      if (!writer) return badOrder('No such author')
      // Written as a negation to catch NaN as well: "abc" fails `>= 0` and is refused, whereas a
      // test for `< 0` would let it through.
      if (!(Number(price) >= 0)) return badOrder(`No article costs "${price}"`)
      const isNext = (it: { startsAt: number }) => it.startsAt > clock.now
      // A given number is looked up in both calendars, and football wins if both know it. Without
      // a number, the first match still to start that `isWrittenAbout` accepts is taken.
      const fixture = match
        ? football.calendar.fixture(Number(match))
        : football.live(clock.now).find((it) => isNext(it) && isWrittenAbout(football, it))
      const other = match ? basketball.calendar.fixture(Number(match)) : undefined
      if (fixture && !hasTeams(fixture)) return badOrder('Nobody knows yet who plays')
      const subject = fixture ? subjectOf(1, fixture) : other && subjectOf(2, other)
      if (!subject) return badOrder('No such match')
      // Relies on `articlesAbout` returning at least one article for a subject.
      const { tip, title, brief } = articlesAbout(world, subject)[0]!
      const coins = Number(price)
      const payType = coins > 0 ? PayType.fee : PayType.free
      const { article } = articles.publish(
        { writer, title, brief, tip, payType, price: coins },
        Review.published,
      )
      return json({ id: article.id, title })
    }),

    post('control', '/article/:id', ({ params, query: { status } }) => {
      const published = articles.published.find(({ article }) => article.id === Number(params.id))
      if (!published) return badOrder('Nobody has published such an article since the start')
      if (status !== '2' && status !== '3') return badOrder(`No article is "${status}"`)
      // Changes the shared entry itself, so a later order can reverse the decision.
      published.decided = status === '2' ? Review.refused : Review.published
      return json({ title: published.article.title, status: reviewNames[published.decided] })
    }),
  ]
})
