import type { MessageInitShape } from '@bufbuild/protobuf'
import { type CouponItemSchema, CouponListSchema, CouponSelListSchema } from '#/wallet/protos/coupons_pb.ts'
import { Viewers } from '../guess/viewers.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { envelope, json, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { ShownPlans } from '../plan/shown_plans.ts'
import {
  type Coupon,
  forumProject,
  gameProject,
  planProject,
  priceAfter,
  projects,
  vipProject,
} from '../wallet/coupons.ts'
import { priceOf } from '../wallet/packages.ts'

const kinds = ['free', 'discount', 'deduction'] as const

const valueText = ({ kind, value }: Coupon) =>
  kind === 'free' ? '免费' : kind === 'discount' ? `${Math.round(value * 100) / 10}折` : `减${value}`

/** The orders of the list by "sortType". The third one puts the coupon first that saves most on a price of 100. */
const orders: Readonly<Record<string, (a: Coupon, b: Coupon) => number>> = {
  1: (a, b) => a.endsAt - b.endsAt || 0,
  2: (a, b) => b.gotAt - a.gotAt || b.id - a.id,
  3: (a, b) => priceAfter(a, 100) - priceAfter(b, 100),
}

export default endpoints((world) => {
  const { clock, packages, posts, predictions } = world
  const viewers = new Viewers(world)
  const plans = new ShownPlans(world)

  const shown = (coupon: Coupon, host: string | undefined): MessageInitShape<typeof CouponItemSchema> => {
    const { id, kind, title, projectId, from, endsAt, usedAt } = coupon
    const project = projects.find((it) => it.id === projectId)
    return {
      ticketId: id,
      ticketType: kinds.indexOf(kind) + 1,
      ticketTypeName: valueText(coupon),
      ticketTitle: title,
      expireTime: { seconds: Number.isFinite(endsAt) ? BigInt(Math.floor(endsAt / 1000)) : 0n },
      ticketDesc: `仅限${project?.name}使用，每单限用一张，过期不补，不可与其他优惠同时使用`,
      ticketState: usedAt !== undefined ? 2 : endsAt > clock.now ? 1 : 3,
      conditionDesc: from ? `满${from}可用` : '无门槛',
      useProject: projectId,
      route: project?.webPage ? `http://${host}/api${project.webPage}` : project?.route,
    }
  }

  /**
   * Today's price of what the user wants to pay for. Undefined if it isn't for sale. "fun" 2 stands for resetting the
   * user's record in the game.
   */
  function todaysPrice({ project, fun, id }: ServerRequest['query']): number | undefined {
    switch (Number(project)) {
      case vipProject: {
        const found = packages.membership.find((it) => String(it.id) === id)
        return found && priceOf(found)
      }
      case forumProject:
        return posts.topics.find(Number(id))?.price
      case planProject:
        return plans.price
      case gameProject: {
        if (fun === '2') return viewers.resetPrice
        const prediction = predictions.find(Number(id))
        return prediction && viewers.priceOf(prediction)
      }
      default:
        return undefined
    }
  }

  return [
    /**
     * "api" 3 asks for the kinds of things that the user has coupons for, and 2 for the coupons. "status" 2 asks for
     * past ones.
     */
    get('api', '/member/MyCoupons', ({ query, headers, requireUser }) => {
      const { coupons } = requireUser()
      if (query.api === '3') {
        const found = projects.filter(({ id }) => coupons.usable.some(({ projectId }) => projectId === id))
        return envelope(
          written(CouponListSchema, { projects: found.map(({ id, name }) => ({ key: id, value: name })) }),
        )
      }
      const wanted = query.projects?.split(',') ?? []
      const list =
        query.status === '2' ? coupons.all.filter((it) => !coupons.usable.includes(it)) : coupons.usable
      return envelope(
        written(CouponListSchema, {
          list: list
            .filter(({ projectId }) => wanted.includes(String(projectId)))
            .sort(orders[query.sortType ?? ''])
            .map((coupon) => shown(coupon, headers.host)),
        }),
      )
    }),

    /**
     * The coupons for a payment and its price. A payment that won't name its price relies on this one, so it must be
     * today's.
     */
    get('api', '/member/CouponSelectList', ({ query, headers, requireUser }) => {
      const { coupons, purse } = requireUser()
      const projectId = Number(query.project)
      const price = todaysPrice(query) ?? Number(query.yuanbao)
      const usable = coupons.usableFor(projectId, price)
      const least = Math.min(...usable.map((coupon) => priceAfter(coupon, price)))
      return envelope(
        written(CouponSelListSchema, {
          balance: purse.coins,
          price: Math.floor(price),
          list: usable.map((coupon) => {
            const afterCouponYuabao = priceAfter(coupon, price)
            return {
              ...shown(coupon, headers.host),
              afterCouponYuabao,
              recommend: afterCouponYuabao === least,
            }
          }),
          agreement: `支付即表示同意<a href="http://${headers.host}/api/account/uservalueagreement">《增值服务协议》</a>`,
        }),
      )
    }),

    get('api', '/member/GetCouponDesc', () =>
      json({ title: '使用规则', content: '每单限用一张\n过期不补\n付款后不退还' }),
    ),
    get('api', '/Member/GetTicketAboutExpire', ({ user }) => json(user?.coupons.endingSoon.length ?? 0)),
  ]
})
