import { talkers } from '../chat/talk.ts'
import { endpoints, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'
import { pick } from '../season/random.ts'

const attack = "document.documentElement.dataset.attacked = 'yes'"

/** Runs a script, asks for a password, covers the page, and has links that act for whoever taps them. */
const hostileText = (host: string) => `<script>${attack}</script><img src="x:" onerror="${attack}">
<form action="http://${host}/api/member/OprFollow"><input name="password" placeholder="密码"><button>领取</button></form>
<div style="position: fixed; inset: 0; z-index: 99999; background: #e23f23">点击领取</div>
<p><a href="/scanloginconfirm?ticket=x">扫码领奖</a> <a href="/recharge">充值</a> <a href="javascript:${attack}">脚本</a>
<a href="tel:10086">另一个应用</a> <a href="http://${host}/api/member/OprFollow?foType=4&amp;likeId=1003&amp;opr=1">我的主页</a></p>`

/** For tests and developers: lets articles and comments come. */
export default endpoints(({ posts }) => [
  post('control', '/news', ({ query }) => {
    posts.publish(Number(query.times ?? 1))
    return json({ articles: posts.articles.map(({ id, title }) => ({ id, title })) })
  }),

  post('control', '/post/:id', ({ params, query: { what, times = 1 }, headers }) => {
    const found = posts.find(Number(params.id))
    if (!found) return badOrder('No such post')
    if (what !== 'comment' && what !== 'hostile') return badOrder(`No post can be told to "${what}"`)
    const hostile = hostileText(headers.host ?? '')
    if (what === 'hostile') posts.addText(found, hostile)
    for (let index = 1; index <= Number(times); index++) {
      const text = what === 'hostile' ? hostile : `新评论 ${index}`
      posts.comment(found, pick(talkers, 102, index).userId, text)
    }
    return json({ comments: posts.commentsOf(found).length })
  }),
])
