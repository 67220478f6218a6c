/*
 * Sells memberships and times without adverts, and reports their prices and benefits. A sale looks
 * up the package by id, charges through pay, and only then sets the user's flag and moves the end
 * on. Stored ends are in seconds, while the clock and the package lengths are in milliseconds, so
 * the helpers convert between them. Two routes sell memberships through sellMembership and differ
 * in where they take the id from.
 */
import type { User } from '../accounts.ts'
import { chinaTime } from '../clock.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { json, result } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { barScript, loginButton, purchaseScript, webPage } from '../http/web_page.ts'
import { day } from '../season/calendar.ts'
import { vipProject } from '../wallet/coupons.ts'
import { type Package, priceOf } from '../wallet/packages.ts'
import { pay } from '../wallet/pay.ts'

/** What members get. */
const benefits = [
  ['免广告', 'noAdverts'],
  ['无限关注', 'star'],
  ['数据分析', 'chart'],
  ['赛事提醒', 'bell'],
  ['会员标识', 'crown'],
  ['专属客服', 'headset'],
  ['优惠券', 'ticket'],
  ['生日礼物', 'gift'],
] as const

/**
 * Takes seconds, as the ends are stored, while chinaTime takes milliseconds. The pattern keeps the
 * first eight characters and drops the rest, so a time starting with 20240601 becomes 2024-06-01.
 */
const dayOf = (seconds: number) => chinaTime(seconds * 1000).replace(/^(.{4})(..)(..).*$/, '$1-$2-$3')

/**
 * Rounds to two decimals: 3.3333 becomes 333.33, then 333, then 3.33.
 */
const inHundredths = (value: number) => Math.round(value * 100) / 100

/** Sells memberships, and times without adverts. */
export default endpoints(({ clock, packages }) => {
  const shown = ({ id, name, listPrice, price }: Package) => ({
    Id: id,
    Name: name,
    OYuanbao: listPrice,
    Yuanbao: price,
  })

  // Ids in a request are text, so the package's id is turned into text too. A missing or unknown
  // id gives undefined.
  const find = (list: readonly Package[], id: string | undefined) => list.find((it) => String(it.id) === id)

  /** The new end of a membership in seconds since 1970. The time that was left is added to the new one. */
  const prolonged = (end: number, { lasts }: Package) =>
    Math.max(end, Math.floor(clock.now / 1000)) + lasts / 1000

  // Passes undefined to pay when no package matches. The "found!" further down relies on pay not
  // returning in that case.
  function sellMembership(request: ServerRequest, id: string | undefined): User {
    const found = find(packages.membership, id)
    const user = pay(
      request,
      found && { name: `会员${found.name}`, price: priceOf(found), projectId: vipProject },
    )
    user.IsVip = true
    // With the clock at 1,000 seconds and a package of 86,400,000 ms, an end of 400 becomes 87,400
    // and an end of 5,000 becomes 91,400. A membership that ran out thus starts again from now.
    user.VipEndTime = prolonged(user.VipEndTime, found!)
    return user
  }

  return [
    /** The prices of memberships, or with "type" 1 those of times without adverts. */
    get('api', '/Account/MemberFeeList', ({ query: { type } }) => {
      if (type === '1') return json(packages.withoutAdverts.map(shown))
      // A price of 100 for a package that lasts 30 times "day" gives a PayDaily of 3.33. The first
      // package in the list is marked as the default.
      return json(
        packages.membership.map((it, index) => ({
          ...shown(it),
          PayDaily: inHundredths((priceOf(it) * day) / it.lasts),
          Conserve: inHundredths(it.listPrice - priceOf(it)),
          DiscountText: it.discount,
          Default: index === 0 ? 1 : 0,
          Tips: it.tips,
          TipsLogo: it.tips && '/icon/ticket.svg',
        })),
      )
    }),
    get('api', '/account/GetVipRight', () =>
      json(benefits.map(([name, icon], index) => ({ id: index + 1, img: `/icon/${icon}.svg`, name }))),
    ),

    post('api', '/Account/PurchaseVip2', (request) => {
      sellMembership(request, request.form.id)
      return result({ Success: true }, '购买成功')
    }),

    /** The page about the membership, which sells it too. */
    get('api', '/vip', (request) => {
      const { user } = request
      const until = user?.IsVip ? `会员有效期至${dayOf(user.VipEndTime)}` : '尚未开通会员'
      const list = packages.membership.map((it) => {
        const price = priceOf(it)
        const button = `<button onclick="buy(this, ${price}, '&id=${it.id}')">${price}球币开通</button>`
        return `<section><h2>${it.name}</h2>${user ? button : ''}</section>`
      })
      const names = benefits.map(([name]) => name).join('、')
      return webPage(
        request,
        ['会员中心', '會員中心', 'Membership'],
        `<section><p>会员享有：${names}。</p><p id="answer" role="status">${until}</p>${user ? '' : loginButton}</section>${list.join('')}`,
        barScript + purchaseScript,
      )
    }),
    post('api', '/vip', (request) => {
      // Takes the id from the query, where /Account/PurchaseVip2 takes it from the form.
      const { VipEndTime } = sellMembership(request, request.query.id)
      return result(undefined, `开通成功，有效期至${dayOf(VipEndTime)}`)
    }),

    post('api', '/Account/PurchaseVip', (request) => {
      // Unlike a membership, this sale gives pay no projectId, and it sets just the two advert
      // fields of the user.
      const found = find(packages.withoutAdverts, request.form.id)
      const user = pay(request, found && { name: `免广告${found.name}`, price: priceOf(found) })
      user.CloseAd = true
      user.CloseAdTime = prolonged(user.CloseAdTime, found!)
      return result({ CloseAd: true }, '购买成功')
    }),
  ]
})
