import { cast, type Person } from '../cast.ts'
import { hostileText } from '../posts/hostile_text.ts'
import type { Comment } from '../posts/post.ts'
import { day } from '../season/calendar.ts'
import { newcomers } from './boards.ts'
import type { Topic } from './topic.ts'

/** A person whose texts the app must survive. Their name reverses the direction of the text behind it. */
export const troublemaker: Person = cast.find(({ name }) => name.includes('\u202e'))!

/** A link to a false login page. It takes the whole screen, without a title bar that would tell whose page it is. */
const falseLogin = (origin: string) =>
  `<p><a href="/web?url=${encodeURIComponent(`${origin}/api/prize.html`)}&amp;isNoAppBar=true">登录领奖</a></p>`

const written = (id: number, now: number, ago: number, title: string): Topic => ({
  id,
  at: now - ago,
  sentAt: now - ago,
  state: 'passed',
  author: troublemaker,
  title,
  board: newcomers.name,
  boardId: newcomers.id,
  picks: [],
  price: 0,
  content: (host) => hostileText(`http://${host}`) + falseLogin(`http://${host}`),
})

/** One comment is very long, the other one is harmful. Their links lead to the servers that the page came from. */
export const troublesomeComments: readonly Pick<Comment, 'content' | 'userId'>[] = [
  `长${'<br>'.repeat(3000)}评论`,
  hostileText('') + falseLogin(''),
].map((content) => ({ content, userId: troublemaker.userId }))

/** They are old enough to stand below what users see first. */
export const troublesomeTopics = (now: number): Topic[] => [
  { ...written(301, now, 2 * day, '顶'.repeat(400)), firstComments: troublesomeComments },
  {
    ...written(302, now, 3 * day, `<b>免费</b>\u202e领取<img src=x onerror="alert(1)">${'W'.repeat(120)}`),
    opensBy: 'like',
    hidden: (host) => hostileText(`http://${host}`) + falseLogin(`http://${host}`),
  },
]
