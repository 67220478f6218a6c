/*
 * Lets test orders change the post store while the server runs: one publishes articles, the other
 * closes a topic or adds comments to a post. The reason written here on closing is what the app's
 * comment request in posts.ts later refuses with.
 */
import { talkers } from '../chat/talk.ts'
import { endpoints, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'
import { hostileText } from '../posts/hostile_text.ts'
import { tellAuthor } from '../posts/tell_author.ts'
import { pick } from '../season/random.ts'

/** Orders of `/control/` that add articles and comments. */
export default endpoints(({ accounts, posts }) => [
  post('control', '/news', ({ query }) => {
    // Without "times" one article is published.
    posts.publish(Number(query.times ?? 1))
    return json({ articles: posts.articles.map(({ id, title }) => ({ id, title })) })
  }),

  post('control', '/post/:id', ({ params, query: { what, times = 1 }, headers }) => {
    const found = posts.find(Number(params.id))
    if (!found) return badOrder('No such post')
    if (what === 'close') {
      const topic = posts.topics.find(found.id)
      if (!topic) return badOrder('Only topics can be closed')
      topic.closedBecause = '评论已关闭'
      return json({ closedBecause: topic.closedBecause })
    }
    if (what !== 'comment' && what !== 'hostile') return badOrder(`No post can be told to "${what}"`)
    const hostile = hostileText(`http://${headers.host}`)
    // The post itself gets the hostile text once, before the loop, however many comments follow.
    if (what === 'hostile') posts.addText(found, hostile)
    // A "times" that is no number becomes NaN, so the loop adds nothing.
    for (let index = 1; index <= Number(times); index++) {
      const text = what === 'hostile' ? hostile : `新评论 ${index}`
      tellAuthor(accounts, found, posts.comment(found, pick(talkers, 102, index).userId, text))
    }
    return json({ comments: posts.commentsOf(found).length })
  }),
])
