import { cast, type Person } from '../cast.ts'
import { type SportTexts, textsFor } from '../posts/sport_texts.ts'
import type { Fixture } from '../season/calendar.ts'
import { chance, pick } from '../season/random.ts'
import type { SportCode } from './chat_rooms.ts'

/** Something that happens in a chat room. An event has no person: the room itself tells it, in HTML. */
export type Said =
  | { readonly at: number; readonly what: 'event'; readonly text: string }
  | {
      readonly at: number
      readonly what: 'text' | 'cheer' | 'join' | 'regret'
      readonly text: string
      readonly person: Person
    }

/** A moment of the match that people talk about, such as a goal. */
export interface Moment {
  readonly at: number
  /** The text that tells of the moment, in HTML. */
  readonly told: string
  readonly isGood: boolean
}

export interface Subject {
  readonly sport: SportCode
  readonly match: Fixture
  /** The host of the room. */
  readonly host?: Person
  /** How much people talk. At 1 somebody says something every few seconds. */
  readonly liveliness: number
  readonly moments: readonly Moment[]
}

export const talkers: readonly Person[] = cast
  .filter(({ role, userId }) => userId > 1100 && (role === 'fan' || role === 'predictor'))
  .slice(0, 32)

const remarks: SportTexts = [
  ['刚来，几比几了', '刚来，差几分了'],
  '这防守太松了',
  '稳住稳住',
  ['换人吧', '叫暂停吧'],
  '裁判看不见吗',
  '哈哈哈哈',
  '？？？',
  ['中场完全没控制住', '篮板全丢了'],
  '有人在现场吗',
  '今天节奏真快',
  '加油加油',
  '这个传球漂亮',
  '别急，还有时间',
  ['主队今天状态可以', '主队今天手感可以'],
  ['客队反击有威胁', '客队快攻有威胁'],
  '我妈问我为什么跪着看球',
  [
    '说实话，上一场输得冤，这一场教练把边路换了两个人，速度明显上来了，只要体能撑得住，最后十分钟一定还有机会，大家别急着关电视',
    '说实话，上一场输得冤，这一场教练把首发换了两个人，速度明显上来了，只要三分还能投进，最后两分钟一定还有机会，大家别急着关电视',
  ],
  '6',
]
const shouts = [
  '进了！！！',
  '漂亮！',
  '啊啊啊啊啊',
  '这也能进？',
  '我就说吧',
  '太帅了',
  '邻居都被我吵醒了',
  'WOOOOW',
  '别高兴太早',
]
const sighs = ['唉……', '这判罚有争议', '完了', '冷静冷静', '看回放再说']

const slot = 3000
/** After a moment, people talk about it for this long, with this many messages. */
const excitement = 24_000
const voices = 30

/**
 * All that happens in a room from one time until another. It follows from the time alone, so a room without visitors
 * needs no work.
 */
export function talkBetween(
  from: number,
  to: number,
  { sport, match, host, liveliness, moments }: Subject,
): Said[] {
  const [id, room] = [match.id, host?.userId ?? 0]
  const own = textsFor(sport, remarks)
  // The host is in this list eight times, since hosts say more than their guests.
  const people = host ? [...talkers, ...Array<Person>(8).fill(host)] : talkers

  const said: Said[] = []
  for (let at = Math.ceil(from / slot) * slot; at < to; at += slot) {
    const seed = at / slot
    const how = chance(61, seed, id, room) / liveliness
    const person = pick(people, 62, seed, id, room)
    const text = pick(own, 63, seed, id, room)
    if (how < 0.4) said.push({ at, person, what: 'text', text })
    else if (how < 0.41) said.push({ at, person, what: 'regret', text })
    else if (how < 0.48) said.push({ at, person, what: 'join', text })
    else if (how < 0.54) said.push({ at, person, what: 'cheer', text })
  }
  for (const moment of moments) {
    if (moment.at + excitement < from || moment.at >= to) continue
    if (moment.at >= from) said.push({ at: moment.at, what: 'event', text: moment.told })
    for (let voice = 0; voice < voices * liveliness; voice++) {
      const seed = moment.at + voice
      const at = Math.round(moment.at + 500 + chance(64, seed, room) ** 2 * excitement)
      if (at < from || at >= to) continue
      const person = pick(people, 65, seed, room)
      const text = pick(moment.isGood ? shouts : sighs, 66, seed, room)
      said.push({ at, person, what: moment.isGood && voice % 3 === 0 ? 'cheer' : 'text', text })
    }
  }
  return said.sort((a, b) => a.at - b.at)
}
