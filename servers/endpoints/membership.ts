import { endpoints, get, post } from '../http/endpoint.ts'
import { json, result } from '../http/reply.ts'
import { day } from '../season/calendar.ts'
import { vipProject } from '../wallet/coupons.ts'
import { type Package, priceOf } from '../wallet/packages.ts'
import { pay } from '../wallet/pay.ts'

/** What members get. */
const benefits = ['免广告', '无限关注', '数据分析', '赛事提醒', '会员标识', '专属客服', '优惠券', '生日礼物']

const inHundredths = (value: number) => Math.round(value * 100) / 100

/** Sells memberships, and times without adverts. */
export default endpoints(({ clock, packages }) => {
  const shown = ({ id, name, listPrice, price }: Package) => ({
    Id: id,
    Name: name,
    OYuanbao: listPrice,
    Yuanbao: price,
  })

  const find = (list: readonly Package[], id: string | undefined) => list.find((it) => String(it.id) === id)

  /** The new end of a membership in seconds since 1970. The time that was left is added to the new one. */
  const prolonged = (end: number, { lasts }: Package) =>
    Math.max(end, Math.floor(clock.now / 1000)) + lasts / 1000

  return [
    /** The prices of memberships, or with "type" 1 those of times without adverts. */
    get('api', '/Account/MemberFeeList', ({ query: { type } }) => {
      if (type === '1') return json(packages.withoutAdverts.map(shown))
      return json(
        packages.membership.map((it, index) => ({
          ...shown(it),
          PayDaily: inHundredths((priceOf(it) * day) / it.lasts),
          Conserve: inHundredths(it.listPrice - priceOf(it)),
          DiscountText: it.discount,
          Default: index === 0 ? 1 : 0,
          Tips: it.tips,
          TipsLogo: it.tips && '/benefit/7.svg',
        })),
      )
    }),
    get('api', '/account/GetVipRight', () =>
      json(benefits.map((name, index) => ({ id: index + 1, img: `/benefit/${index + 1}.svg`, name }))),
    ),

    post('api', '/Account/PurchaseVip2', (request) => {
      const found = find(packages.membership, request.form.id)
      const user = pay(
        request,
        found && { name: `会员${found.name}`, price: priceOf(found), projectId: vipProject },
      )
      user.IsVip = true
      user.VipEndTime = prolonged(user.VipEndTime, found!)
      return result({ Success: true }, '购买成功')
    }),
    post('api', '/Account/PurchaseVip', (request) => {
      const found = find(packages.withoutAdverts, request.form.id)
      const user = pay(request, found && { name: `免广告${found.name}`, price: priceOf(found) })
      user.CloseAd = true
      user.CloseAdTime = prolonged(user.CloseAdTime, found!)
      return result({ CloseAd: true }, '购买成功')
    }),
  ]
})
