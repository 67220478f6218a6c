/*
 * Lists the coin packages and ways to pay, shows a payment page for each way, and credits coins
 * when that page's order is posted. The amount travels as the `money` query value: the GET handler
 * only shows what it would buy, while the POST handler works it out again, checks its range and
 * changes the purse. Both use `bought`, so the page and the credit agree on the number of coins.
 */
import { endpoints, get, post } from '../http/endpoint.ts'
import { json, refusal, result } from '../http/reply.ts'
import { barScript, escapeHtml, loginButton, orderScript, webPage } from '../http/web_page.ts'
import { day } from '../season/calendar.ts'
import { vipProject } from '../wallet/coupons.ts'

/**
 * `bought` finds an offer by its exact `cash`, so each amount may stand here only once. A missing
 * `hasCoupon` means no coupon.
 */
const offers: readonly { cash: number; coins: number; tag?: string; hasCoupon?: boolean }[] = [
  { cash: 10, coins: 10 },
  { cash: 30, coins: 30 },
  { cash: 50, coins: 50 },
  { cash: 100, coins: 100, tag: '送券', hasCoupon: true },
  { cash: 200, coins: 210, tag: '多送10' },
  { cash: 500, coins: 530, tag: '多送30' },
]

const least = 10

/** The ways to pay. Each has a page at `/pay/` and its id. */
const ways = [
  { id: 'card', name: '银行卡', isOpenInBrowser: false },
  { id: 'wallet', name: '电子钱包', isOpenInBrowser: true },
] as const

/** Sells coins for money. No real payment is made: the button on the page counts as one. */
export default endpoints(() => {
  /** What the user gets for this amount of money. */
  const bought = (money: string | undefined) => {
    const cash = Number(money)
    // Other amounts buy one coin per yuan: 200 matches an offer and gives 210 coins, but 150 gives
    // 150.
    return offers.find((it) => it.cash === cash) ?? { cash, coins: cash, hasCoupon: false }
  }

  return [
    get('api', '/pay/DepositAmt2', () =>
      json({
        Items: offers.map(({ cash, coins, tag }) => ({ Yuanbao: coins, Cash: cash, promotionTag: tag })),
        CustomTips: `${least}元起`,
      }),
    ),
    get('api', '/pay/GetPayConfig', () =>
      result({
        H5List: ways.map(({ id, name, isOpenInBrowser }, index) => ({
          name,
          icon: `/pay/${id}.svg`,
          url: `/pay/${id}`,
          checked: index === 0,
          isOpenInBrowser,
        })),
        rechargeTips: '充值遇到问题？<a href="/feedback">反馈建议</a>',
        warningTips: null,
      }),
    ),

    ...ways.flatMap(({ id, name }) => [
      get('api', `/pay/${id}`, (request) => {
        const { user } = request
        const { cash, coins } = bought(request.query.money)
        // The user name is escaped because it goes into HTML. `cash` and `coins` are numbers by
        // now, so the text of the query never reaches the page.
        const body = user
          ? `<h1>￥${cash}</h1><p>${escapeHtml(user.userName)}，您将获得${coins}球币。</p><button onclick="send(this)">确认支付</button>`
          : `<p>请先登录</p>${loginButton}`
        return webPage(
          request,
          [`${name}支付`, `${name}支付`, 'Payment'],
          `<section>${body}<p id="answer" role="status"></p></section>`,
          barScript + orderScript(['refreshUser']),
        )
      }),
      post('api', `/pay/${id}`, ({ path, query, requireUser }) => {
        const { purse, coupons } = requireUser()
        const { cash, coins, hasCoupon } = bought(query.money)
        // Written as a negation so that NaN, from a missing or unreadable amount, is refused too:
        // every comparison with NaN is false.
        if (!(cash >= least && cash < 100_000)) return refusal(`充值金额不能少于${least}`)
        purse.move('topUp', coins, `${name}充值`, { request: { path, money: query.money } })
        if (hasCoupon)
          coupons.give({
            kind: 'deduction',
            value: 5,
            from: 20,
            title: '充值赠送会员减5券',
            projectId: vipProject,
            lasts: 30 * day,
          })
        // The balance is read after the move, so it is the one that the top-up left behind.
        return result(undefined, `支付成功，余额${purse.coins}球币`)
      }),
    ]),
  ]
})
