import { endpoints, get, post } from '../http/endpoint.ts'
import { result } from '../http/reply.ts'
import { barScript, escapeHtml, loginButton, purchaseScript, webPage } from '../http/web_page.ts'
import { day } from '../season/calendar.ts'
import { type CouponOffer, vipProject } from '../wallet/coupons.ts'
import { pay } from '../wallet/pay.ts'

const offers: readonly { readonly price: number; readonly coupon: CouponOffer }[] = [
  [5, 30, 2],
  [10, 60, 3.5],
  [20, 100, 6],
].map(([value = 0, from = 0, price = 0]) => ({
  price,
  coupon: {
    kind: 'deduction',
    value,
    from,
    title: `会员减${value}券`,
    projectId: vipProject,
    lasts: 30 * day,
  },
}))

/** Sells coupons for coins. */
export default endpoints(({ packages }) => [
  get('api', '/CouponStore', (request) => {
    const { user } = request
    const greeting = user ? `${escapeHtml(user.userName)}，球币 ${user.purse.coins}` : ''
    const list = offers.map(({ price: usual, coupon: { title, from } }, index) => {
      const price = packages.today(usual)
      const button = `<button onclick="buy(this, ${price}, '&offer=${index}')">${price}球币购买</button>`
      return `<section><h2>${title}</h2><p><small>满${from}球币可用，30天内有效</small></p>${user ? button : ''}</section>`
    })
    return webPage(
      request,
      ['优惠券商城', '優惠券商城', 'Coupons'],
      `<section><p id="answer" role="status">${greeting}</p>${user ? '' : loginButton}</section>${list.join('')}`,
      barScript + purchaseScript,
    )
  }),
  post('api', '/CouponStore', (request) => {
    const offer = offers[Number(request.query.offer)]
    const { coupons, purse } = pay(
      request,
      offer && { name: offer.coupon.title, price: packages.today(offer.price) },
    )
    coupons.give(offer!.coupon)
    return result(undefined, `购买成功，剩余${purse.coins}球币`)
  }),
])
