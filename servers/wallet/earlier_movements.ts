import { columnOf } from '../articles/columns.ts'
import type { Topics } from '../forum/topics.ts'
import type { Predictions } from '../guess/predictions.ts'
import type { Plans } from '../plan/plans.ts'
import { day, hour, minute } from '../season/calendar.ts'
import type { EarlierMovement } from './purse.ts'

interface Sold {
  readonly topics: Topics
  readonly predictions: Predictions
  readonly plans: Plans
}

type Row = Omit<EarlierMovement, 'ago'>

const article = (id: number): Row => {
  const { title, price } = columnOf(id, 0)!
  return { reason: 'payment', coins: -price, description: title, bought: { kind: 'article', id } }
}

/** Purchases without the topic, prediction or plan. `earlierMovementsOf` finds one that was on sale at the time. */
const topic = (price: number): Row => ({ reason: 'payment', coins: -price, description: '话题' })
const prediction: Row = { reason: 'payment', coins: -8, description: '查看预测' }
const plan: Row = { reason: 'payment', coins: -15, description: '查看计划单' }

/** What a keen reader spends and receives in two and a half weeks. In the end 257.7 coins are left. */
const reader = (time: number): Row[] => [
  { reason: 'topUp', coins: 200, description: '银行卡充值' },
  article(31 + time),
  topic(8),
  { reason: 'prize', coins: 69.2, description: '预测被查看' },
  article(41 + time),
  topic(6),
  article(51 + time),
  { reason: 'topUp', coins: 100, description: '电子钱包充值' },
  prediction,
  { reason: 'prize', coins: 91.5, description: '预测被查看' },
  article(61 + time),
  { reason: 'exchange', coins: -100, description: '兑换到招商银行，含手续费2' },
  topic(8),
  plan,
]

const only = (row: Row): EarlierMovement[] => [{ ...row, ago: 40 * day }]

/** What users spent and received before the start, by user id. */
const ofReadyMade: Readonly<Record<number, readonly EarlierMovement[]>> = {
  // 70 rows in not quite three months.
  1001: [0, 1, 2, 3, 4]
    .flatMap(reader)
    .map((row, index, { length }) => ({ ...row, ago: (length - index) * 30 * hour })),
  1002: only({ reason: 'prize', coins: 560.5, description: '文章稿费' }),
  1004: only({ reason: 'topUp', coins: 20.5, description: '银行卡充值' }),
  1005: only({ reason: 'topUp', coins: 20.5, description: '银行卡充值' }),
}

/** The purchases of a user, found at a certain time. */
const found = new Map<string, readonly EarlierMovement[]>()

/** To find all purchases takes a while. So they are kept for all worlds: the season is the same in each. */
export function earlierMovementsOf(userId: number, sold: Sold, now: number): readonly EarlierMovement[] {
  const thisMinute = Math.floor(now / minute) * minute
  const key = `${userId} ${thisMinute}`
  const movements = found.get(key) ?? find(userId, sold, thisMinute)
  found.set(key, movements)
  return movements
}

const find = (userId: number, { topics, predictions, plans }: Sold, now: number): EarlierMovement[] => {
  const rows = ofReadyMade[userId] ?? [{ reason: 'prize', coins: 0.5, description: '新用户礼物', ago: 0 }]
  return rows.map((row, index) => {
    const at = now - row.ago
    if (row.description === prediction.description)
      return { ...row, bought: { kind: 'prediction', id: predictions.soldAt(at, index).id } }
    if (row.description === plan.description)
      return { ...row, bought: { kind: 'plan', id: plans.soldAt(at, index).id } }
    if (row.description !== '话题') return row
    const { id, title } = topics.soldAt(-row.coins, at)
    return { ...row, description: title, bought: { kind: 'topic', id } }
  })
}
