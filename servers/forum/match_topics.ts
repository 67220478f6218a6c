import { cast, type Person } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { escapeHtml } from '../http/web_page.ts'
import { matchLink, pictureOf, type Season, type Subject } from '../posts/match_articles.ts'
import { type SportTexts, textsFor } from '../posts/sport_texts.ts'
import { hour, minute } from '../season/calendar.ts'
import { between, chance, pick } from '../season/random.ts'
import { boardAbout } from './boards.ts'
import { type MatchPick, pickOn, signsOf } from './picks.ts'
import type { Topic } from './topic.ts'
import { troublesomeComments } from './troublemaker.ts'

/** A topic's number is that of its match with one of these digits behind it. Articles use the digits 1 to 4. */
const digits = { 1: [5, 6, 7], 2: [8, 9, 0] } as const

/** The match that a topic with this number is about. */
export function subjectIn(id: number): { code: SportCode; matchId: number } | undefined {
  const code = ([1, 2] as const).find((it) => digits[it].some((digit) => digit === id % 10))
  return code && { code, matchId: Math.floor(id / 10) }
}

/** The people who write about matches. They are few enough for some to become good at it and have runs of wins. */
export const writers: readonly Person[] = cast.filter(({ userId }) => userId > 1100 && userId % 3 === 1)

const titles: readonly ((home: string, away: string) => string)[] = [
  (home, away) => `${home}主场迎战${away}，我的看法和大家不太一样`,
  (_, away) => `${away}这个客场不好打，说说三个理由`,
  (home) => `${home}最近的状态被高估了吗？`,
  (home, away) => `${home}对${away}，关键在防守`,
  (home, away) => `看了${away}最近五场录像，聊聊对${home}的这一场`,
  (_, away) => `都在等${away}翻车，我偏不`,
  (home) => `${home}球迷进来报个到，今晚一起看`,
]
const thoughts: SportTexts = [
  [
    '先说结论：这场不会像排名看上去那么轻松。两队最近的比赛我都看了，攻防转换的速度差得不多，差的是谁能把机会留到最后。',
    '先说结论：这场不会像排名看上去那么轻松。两队最近的比赛我都看了，得分差不多，差的是谁能在第四节把球投进。',
  ],
  [
    '阵容上没有太大的意外，替补席的深度反而更值得注意。上一轮下半场的换人直接改变了场面，这一次教练多半还会这么用。',
    '轮换名单上没有太大的意外，替补席的得分反而更值得注意。上一场的第二阵容直接改变了局面，这一次教练多半还会这么用。',
  ],
  [
    '别只看比分。数据里最说明问题的是禁区内的触球次数，一边在涨，一边在掉，已经连续四场了。',
    '别只看得分。数据里最说明问题的是篮板和失误，一边在涨，一边在掉，已经连续四场了。',
  ],
  [
    '赛程也要算进去：三天前刚踢完一场硬仗的球队，第六十分钟以后往往跟不上节奏。',
    '赛程也要算进去：背靠背的第二场，末节的命中率往往会掉下来。',
  ],
  [
    '天气、草皮、远征的球迷，这些说不清的东西我不多讲，大家自己体会。',
    '旅途、时差、现场的球迷，这些说不清的东西我不多讲，大家自己体会。',
  ],
  '欢迎在评论区反驳我，赛后回来对答案。输了我请大家看我上一篇的分析。',
]
const reasons = [
  '理由很简单：这个盘口开得比两队的真实差距要深，临场还在往回收。<br>过去一个赛季同样的情况出现过十一次，有八次站在了我选的这一边。',
  '我看重的是节奏。主队落后时会加快，领先时却不会慢下来。<br><br>所以我宁可相信过程，也不去猜最后的比分。',
  '临场如果首发有变，这个选择就要打折扣。<br>稳一点的朋友可以等到开赛前半小时再决定。',
]

const prices = [5, 6, 8, 8, 10, 20]

const picked = ({ subject: { code, home, away }, kind, option, line }: MatchPick) =>
  `${escapeHtml(home)} VS ${escapeHtml(away)}，选择“${signsOf(kind, code)[option]![1]}”，盘口${line}`

/** What opens a topic's hidden part: coins, a like, a follow, or nothing. */
function accessOf(id: number): Pick<Topic, 'price' | 'opensBy'> {
  const kind = chance(121, id)
  if (kind < 0.4) return { price: pick(prices, 122, id) }
  if (kind < 0.55) return { price: 0, opensBy: 'like' }
  if (kind < 0.7) return { price: 0, opensBy: 'follow' }
  return { price: 0 }
}

/** The cast's topics about a match. They come out before it begins. */
export function topicsAbout(season: Season, subject: Subject): Topic[] {
  const { code, match, home, away } = subject
  return digits[code].slice(0, between(1, 3, 123, match.id)).map((digit, place) => {
    const id = match.id * 10 + digit
    const at = match.startsAt - between(1, 20, 124, id) * hour - between(0, 59, 125, id) * minute
    // No author writes twice about the same match.
    const author =
      writers[(Math.floor(chance(126, match.id) ** 1.5 * writers.length) + place * 7) % writers.length]!
    const board = boardAbout(subject)
    // The pick is made when it is first needed, since it takes a while. Lists of old purchases need only titles.
    let picks: readonly MatchPick[] | undefined
    const own = textsFor(code, thoughts)
    const first = between(0, own.length - 1, 127, id)
    const length = between(2, 5, 128, id)
    const text = own
      .filter((_, index) => (index - first + own.length) % own.length < length)
      .map((thought) => `<p>\u3000\u3000${thought}</p>`)
    const hasPicture = chance(129, id) < 0.3
    return {
      id,
      at,
      sentAt: at,
      state: 'passed',
      author,
      title: titles[(between(0, titles.length - 1, 130, match.id) + place) % titles.length]!(home, away),
      board: board.name,
      boardId: board.id,
      sport: code,
      get picks() {
        picks ??= [pickOn(season, subject, id, at)]
        return picks
      },
      content: (host) => {
        const picture = hasPicture ? pictureOf(host, id, code) : ''
        return `<p>${matchLink(subject)}</p>${text[0]}${picture}${text.slice(1).join('')}`
      },
      hidden() {
        return `<p>${picked(this.picks[0]!)}。</p><p>${pick(reasons, 131, id)}</p>`
      },
      ...(chance(132, id) < 0.025 && { commentCount: 60, firstComments: troublesomeComments }),
      ...accessOf(id),
    }
  })
}
