/*
 * Builds the topics that the forum holds at its start: general talk, one user's topics in various
 * states of review and promotion, and the troublesome ones. The tables give ages or times relative
 * to `now`, so the result looks equally fresh whenever it is built. `firstTopics` lays each table
 * row over the plain topic from `write`, and what is spread later wins.
 */
import { cast, type Person, personOf } from '../cast.ts'
import { type Season, type Subject, subjectOf } from '../posts/match_articles.ts'
import { day, hour, minute } from '../season/calendar.ts'
import { pick } from '../season/random.ts'
import { type Board, boardAbout, boardOf, newcomers, official } from './boards.ts'
import { writers } from './match_topics.ts'
import { pickOn } from './picks.ts'
import type { Topic } from './topic.ts'
import { troublesomeTopics } from './troublemaker.ts'

const opinion =
  '<p>\u3000\u3000两队这个赛季交手不多，但每次都踢得很开。我更看重中场的跑动，谁先累，谁就先丢掉位置。</p><p>\u3000\u3000具体的选择放在隐藏内容里，赛后一起复盘。</p>'
const hidden = '主队的高位逼抢会在前二十分钟见效。<br>临场首发没有变化就不改了。'

const table = `<p>\u3000\u3000整理了一份<b>看球时间表</b>，缺的请补充：</p>
<table><tbody><tr><th>时段</th><th>看什么</th></tr><tr><td>傍晚</td><td>亚洲联赛</td></tr><tr><td>深夜</td><td>欧洲联赛</td></tr></tbody></table>
<p>\u3000\u3000比分在<a href="/communitymain">社区</a>里说。</p>`

/** Topics that aren't about a match. */
const talk: readonly [board: number, title: string, ago: number, more?: Partial<Topic>][] = [
  [official.id, '社区发言须知：先读这一篇', 9 * day, { isPinned: true, closedBecause: '公告不开放评论' }],
  [official.id, '本周维护通知：周三凌晨三点至五点', 2 * day, { closedBecause: '公告不开放评论' }],
  [newcomers.id, '第一次来，请问怎么看盘口？', 3 * hour, { commentCount: 60 }],
  [newcomers.id, '新人报到贴，说说你支持的球队', 6 * day, { isPinned: true, commentCount: 60 }],
  [0, '你熬过的最值得的一场夜是哪一场？', 7 * hour, { commentCount: 60 }],
  [0, '带孩子去现场看球，需要准备什么', 30 * hour],
  [0, '这条吵得太凶，先关了', 4 * hour, { commentCount: 40, closedBecause: '讨论过于激烈，评论已关闭' }],
  [0, '一份看球时间表，缺的请补充', 2 * day, { content: () => table }],
]

/** Topics by one user in each state of review and promotion. */
const ownStates = (now: number): readonly [title: string, state: Partial<Topic>][] => [
  ['还没有人看过的一篇：客队的边路', { state: 'reviewing', commentCount: 0 }],
  ['标题写得太夸张的一篇，稳赢不赔', { state: 'refused', commentCount: 0 }],
  ['主队的定位球，被低估了多少？', {}],
  ['这一场的节奏由谁来定', { promotion: 'waiting' }],
  ['三个细节，看懂今晚的对位', { promotion: { from: now - hour, until: now + 2 * hour } }],
  ['数字不会说谎，但会说一半', { promotion: 'refused' }],
  ['客场五连战的最后一站', { promotion: 'cancelled' }],
  ['替补席才是胜负手', { promotion: { from: now + 50 * minute, until: now + 170 * minute } }],
  ['上半场别急着下结论', { promotion: { from: now - 9 * hour, until: now - 7 * hour } }],
]

/** All topics at the start, except those about the day's matches. */
export function firstTopics(season: Season, now: number): Topic[] {
  // Gives a passed, free topic without picks, which anyone may read. It sets no `sport`, so
  // records asked for one sport skip these topics.
  const write = (
    id: number,
    author: Person,
    { id: boardId, name }: Board,
    ago: number,
    title: string,
  ): Topic => ({
    id,
    at: now - ago,
    sentAt: now - ago,
    state: 'passed',
    author,
    title,
    board: name,
    boardId,
    picks: [],
    price: 0,
    content: () => opinion,
  })
  // Only matches at least three hours away are taken, so none of the picks below is decided at the
  // start.
  const coming: Subject[] = season.football
    .bigMatches(now + 3 * hour, now + 3 * day)
    .map((match) => subjectOf(1, match))

  return [
    ...talk.map(([boardId, title, ago, more], index) => {
      const author = boardId === official.id ? cast[1]! : pick(writers, 133, index)
      const content = () => `<p>${title}。</p><p>\u3000\u3000先说我的：等了很多年，还是愿意等。</p>`
      // The order of the spreads counts: the short text built from the title replaces the one from
      // `write`, and `more` can replace it again, as the timetable does.
      return { ...write(101 + index, author, boardOf(boardId), ago, title), content, ...more }
    }),
    ...ownStates(now).map(([title, state], index): Topic => {
      const id = 201 + index
      // The remainder starts over when there are fewer matches than rows: with four matches, the
      // fifth row gets the first match again. At least one match is needed, since `boardAbout`
      // can't take undefined.
      const subject = coming[index % coming.length]!
      // The rows lie two hours apart, from 2 hours ago for the first to 18 for the ninth. That
      // one's promotion began 9 hours ago, so it still comes after the topic itself.
      const at = now - (index + 1) * 2 * hour
      return {
        ...write(id, personOf(1001)!, boardAbout(subject), now - at, title),
        picks: [pickOn(season, subject, id, at)],
        price: 10,
        // The price of 10 keeps this part closed to others until they buy it; the author can read
        // it at once.
        hidden: () => hidden,
        ...state,
      }
    }),
    ...troublesomeTopics(now),
  ]
}
