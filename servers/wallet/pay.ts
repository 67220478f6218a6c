/*
 * Charges a user's purse for one item that a request wants to buy. The checks come before the
 * first change: login, item, the price the client was shown, coupon, reduced price and balance, so
 * a refused request leaves coins and coupon as they were. Then the payment is booked, a letter
 * goes to the user's mailbox and the coupon is marked as used.
 */
import type { User } from '../accounts.ts'
import { refusal } from '../http/reply.ts'
import { Refused, type ServerRequest } from '../http/request.ts'
import { notices } from '../mailbox/senders.ts'
import { type Coupon, priceAfter } from './coupons.ts'
import type { Bought } from './purse.ts'

interface Item {
  readonly name: string
  readonly price: number
  /** The request doesn't name the price. */
  readonly isPriceUntold?: boolean
  /** The project whose coupons can be used. Without it, none can. */
  readonly projectId?: number
  readonly bought?: Bought
}

const refuse = (...reason: Parameters<typeof refusal>) => new Refused(refusal(...reason))

/** Takes the coins and the coupon for what the request buys, or refuses the request. */
export function pay({ path, query, form, requireUser }: ServerRequest, item: Item | undefined): User {
  const user = requireUser()
  // The token is left out because the other fields are stored with the movement in the purse.
  // Where both name a field, the form wins over the query.
  const { app_token, ...fields } = { ...query, ...form }
  if (!item) throw refuse('该商品已下架')
  // A missing `yuanbao` becomes NaN, which equals no price, so it is refused as well.
  if (!item.isPriceUntold && Number(fields.yuanbao) !== item.price) throw refuse('价格已变动，请重新选择')
  const coupon = fields.ticketId ? couponFor(user, item, fields.ticketId) : undefined
  const cost = coupon ? priceAfter(coupon, item.price) : item.price
  if (coupon && Number(fields.ticketYuanbao) !== cost) throw refuse('优惠已变动，请重新选择')
  if (user.purse.coins < cost) throw refuse('球币不足，请先充值', 'recharge')

  const { name, bought } = item
  const description = coupon ? `${name}（${coupon.title}）` : name
  user.purse.move('payment', -cost, description, { bought, request: { path, ...fields } })
  const letter = {
    title: '购买成功',
    text: `${description}，支付${cost}球币。`,
    address: '/moneyexchangedetail',
  }
  user.mailbox.send(notices, letter)
  // The payment is the newest movement, so the coupon gets exactly the time of its row.
  if (coupon) coupon.usedAt = user.purse.movements.at(-1)!.at
  return user
}

function couponFor({ coupons }: User, { projectId, price }: Item, ticketId: string): Coupon {
  const usable = projectId === undefined ? [] : coupons.usableFor(projectId, price)
  const coupon = usable.find(({ id }) => String(id) === ticketId)
  if (!coupon) throw refuse('优惠券不可用，请重新选择')
  return coupon
}
