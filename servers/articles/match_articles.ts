import { expertsOf } from '../experts.ts'
import { type MatchPick, offersOn, PickKind, pickFrom, signsOf } from '../forum/picks.ts'
import type { Season, Subject } from '../posts/match_articles.ts'
import { type SportTexts, textsFor } from '../posts/sport_texts.ts'
import { day, minute } from '../season/calendar.ts'
import { between, chance, pick } from '../season/random.ts'
import { type Article, PayType } from './article.ts'

/** Each match has twenty article numbers: ten for football, then ten for basketball. */
const perMatch = 20
const perSport = 10

export const matchOfArticle = (id: number) => ({
  matchId: Math.floor(id / perMatch),
  code: id % perMatch < perSport ? (1 as const) : (2 as const),
})

/** Articles come out a day or more before their match, so that every match of the next 24 hours has its own. */
const lead = day
export const longestLead = 1.5 * day

const remarks: SportTexts = [
  '主队的底气在哪里',
  '别急着相信纸面实力',
  ['中场决定胜负', '篮板决定胜负'],
  '客队带着问题来',
  '伤停名单里藏着答案',
  [
    '体能会在最后十分钟见分晓，赛程最密的一周里谁的板凳更深，谁就更有机会笑到最后',
    '体能会在第四节见分晓，赛程最密的一周里谁的板凳更深，谁就更有机会笑到最后',
  ],
]
const briefs = [
  '近三场的数据说明了不少问题，先看两队的防守。',
  '阵容、赛程、盘口，三个角度看这场比赛。',
  '上一次交手之后，两队都变了。',
]

export const playOf = ({ subject: { code }, kind }: MatchPick): string =>
  ({
    [PickKind.handicap]: code === 2 ? '让分' : '让球',
    [PickKind.total]: code === 2 ? '大小分' : '大小',
    [PickKind.lottery]: '竞彩',
  })[kind]

/** A tip as the article's text writes it. */
export function tipText(tip: MatchPick): string {
  const { subject, kind, line, option } = tip
  return `${playOf(tip)}（${line}）：${signsOf(kind, subject.code)[option]![1]}`
}

const payTypes = [
  PayType.fee,
  PayType.fee,
  PayType.fee,
  PayType.fee,
  PayType.free,
  PayType.award,
  PayType.fans,
]

/** One article in thirty is free. Another one in thirty has a discount without a price, as if somebody forgot it. */
function discountOf(id: number, price: number): Article['discount'] {
  const luck = chance(151, id)
  if (luck < 0.03) return { price: 0, name: '限免' }
  if (luck < 0.06) return { price: -1, name: '' }
  return luck < 0.3 ? { price: (price * 3) / 4, name: '限时' } : undefined
}

/** The experts' articles about a match, also those that aren't out yet. */
export function articlesAbout(season: Season, subject: Subject): Article[] {
  const { code, match, home, away } = subject
  const offers = offersOn(season, code, match, match.startsAt - lead)
  return expertsOf(code, match).map((writer, index) => {
    const id = match.id * perMatch + (code - 1) * perSport + index
    const payType = pick(payTypes, 152, id)
    const isSold = payType === PayType.fee || payType === PayType.award
    const price = isSold ? between(4, 29, 153, id) * 2 : 0
    return {
      id,
      at: match.startsAt - lead - between(0, 12 * 60 - 1, 154, id) * minute,
      writer,
      title: `${home}对${away}：${pick(textsFor(code, remarks), 155, id)}`,
      brief: pick(briefs, 156, id),
      payType,
      price,
      discount: payType === PayType.fee ? discountOf(id, price) : undefined,
      tip: pickFrom(offers, subject, id),
    }
  })
}
