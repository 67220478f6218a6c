import { authors } from '../cast.ts'
import { hour } from '../season/calendar.ts'
import { type Article, PayType } from './article.ts'

/**
 * The number of columns: older articles that aren't about a match. Notices, adverts, purchases and letters link to them
 * by their numbers.
 */
const count = 99

/** Prices by the tens digit of a column's number. All other columns are free. */
const prices: Readonly<Record<number, number>> = { 3: 18, 4: 12, 5: 10, 6: 18 }

/** A column by its number, which also tells who wrote it. */
export function columnOf(id: number, start: number): Article | undefined {
  if (!Number.isInteger(id) || id < 1 || id > count) return undefined
  const price = prices[Math.floor(id / 10)] ?? 0
  return {
    id,
    at: start - (count + 1 - id) * 12 * hour,
    writer: authors[id % authors.length]!,
    title: `第${id}期赛前分析`,
    brief: '这一期不谈单场比赛，只谈方法：怎样读懂阵容、赛程和盘口的变化。',
    payType: price ? PayType.fee : PayType.free,
    price,
  }
}

export const columns = (start: number): Article[] =>
  Array.from({ length: count }, (_, index) => columnOf(index + 1, start)!)
