import { columnOf } from '../articles/columns.ts'
import type { Topics } from '../forum/topics.ts'
import { day, hour } from '../season/calendar.ts'
import type { EarlierMovement } from './purse.ts'

type Row = Omit<EarlierMovement, 'ago'>

const article = (id: number): Row => {
  const { title, price } = columnOf(id, 0)!
  return { reason: 'payment', coins: -price, description: title, bought: { kind: 'article', id } }
}

/** Which one is found once its time is known. */
const topic = (price: number): Row => ({ reason: 'payment', coins: -price, description: '话题' })

/** What a busy reader does in two weeks and a half; it leaves him 257.7 coins. */
const reader = (time: number): Row[] => [
  { reason: 'topUp', coins: 200, description: '银行卡充值' },
  article(31 + time),
  topic(8),
  { reason: 'prize', coins: 66.2, description: '竞猜周榜奖金' },
  article(41 + time),
  topic(6),
  article(51 + time),
  { reason: 'topUp', coins: 100, description: '电子钱包充值' },
  { reason: 'payment', coins: -5, description: '查看预测' },
  { reason: 'prize', coins: 91.5, description: '竞猜月榜奖金' },
  article(61 + time),
  { reason: 'exchange', coins: -100, description: '兑换到招商银行，含手续费2' },
  topic(8),
  { reason: 'payment', coins: -15, description: '查看计划单' },
]

const only = (row: Row): EarlierMovement[] => [{ ...row, ago: 40 * day }]

/** By user id. */
const ofReadyMade: Readonly<Record<number, readonly EarlierMovement[]>> = {
  // 70 rows in not quite three months.
  1001: [0, 1, 2, 3, 4]
    .flatMap(reader)
    .map((row, index, { length }) => ({ ...row, ago: (length - index) * 30 * hour })),
  1002: only({ reason: 'prize', coins: 560.5, description: '文章稿费' }),
  1004: only({ reason: 'topUp', coins: 20.5, description: '银行卡充值' }),
  1005: only({ reason: 'topUp', coins: 20.5, description: '银行卡充值' }),
}

export const earlierMovementsOf = (
  userId: number,
  topics: Topics,
  now: number,
): readonly EarlierMovement[] => {
  const rows = ofReadyMade[userId] ?? [{ reason: 'prize', coins: 0.5, description: '新用户礼物', ago: 0 }]
  return rows.map((row) => {
    if (row.description !== '话题') return row
    const { id, title } = topics.soldAt(-row.coins, now - row.ago)
    return { ...row, description: title, bought: { kind: 'topic', id } }
  })
}
