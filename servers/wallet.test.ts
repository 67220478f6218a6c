/*
 * Plays through what users do with coins, coupons and memberships by sending requests to running
 * servers, then compares the answers with the balance, ledger and payments that follow. All tests
 * share one address, and `appOf` gives each the requests of one user. The expected amounts are
 * worked out from the coupons and earlier movements that users 1001 and 1002 start with, so a
 * change there moves many numbers here. Tests expect those starting amounts again, whatever an
 * earlier test has bought.
 */
import { expect, test } from 'vitest'
import { BoughtArticleListSchema } from '#/wallet/protos/bought_articles_pb.ts'
import { CouponListSchema, CouponSelListSchema } from '#/wallet/protos/coupons_pb.ts'
import { loneAppOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

/**
 * `startServers` also sets the clock to 2026-12-31T12:30Z. The dates, weekdays and coupon ends
 * expected below count from that moment.
 */
const base = await startServers(import.meta.env)

/**
 * Adds the wallet's requests to the app of a user. Those that return `data` or a decoded message
 * spare the tests the wrapping, while `post` and `get` stay available for checks of `Result` and
 * `Msg`.
 */
async function appOf(userId: number) {
  const app = await loneAppOf(base, userId)
  const { control, get, post, read } = app
  return {
    ...app,
    user: async () => (await get('/Account/GetUserBaseInfo')).data,
    // A query given here replaces the default as a whole, so a caller that adds `pageIndex` has to
    // repeat `period` and `selectType`.
    ledger: async (query = 'period=4&selectType=0') =>
      (await post(`/member/qiubidetail?pagesize=30&${query}`)).data,
    // The price is a text because '24.0' has to reach the query with its zero. As a number it
    // would be sent as 24.
    sheet: (id: number, yuanbao: string) =>
      read(CouponSelListSchema, `/member/CouponSelectList?project=6&fun=1&id=${id}&yuanbao=${yuanbao}`),
    coupons: (query: string) => read(CouponListSchema, `/member/MyCoupons?${query}`),
    articles: (page: number) => read(BoughtArticleListSchema, `/BallPub/MyArticle?types=0&pageIndex=${page}`),
    payments: () => control('payments', 'GET'),
  }
}

test('the ledger adds up to the balance, on each of its rows', async () => {
  const { ledger, user, sheet } = await appOf(1001)
  // User 1001 starts with 5 rounds of 14 movements. These 70 rows fill pages of 30, 30 and 10.
  const pages = await Promise.all([1, 2, 3].map((page) => ledger(`period=4&selectType=0&pageIndex=${page}`)))
  expect(pages.map(({ PageIndex, PageCount }) => [PageIndex, PageCount])).toEqual([
    [1, 3],
    [2, 3],
    [3, 3],
  ])
  const rows = pages.flatMap(({ ResultList }) => ResultList)
  expect(rows).toHaveLength(70)
  let balance = 0
  // The newest row comes first, so the sum runs backwards from zero. `QiuBi` has no sign of its
  // own; `Sign` gives the direction. Fractions such as 69.2 leave small rounding errors in the
  // sum, hence the comparison to 6 digits.
  for (const { QiuBi, Sign, Balance } of rows.toReversed()) {
    balance += Sign * QiuBi
    expect(Balance).toBeCloseTo(balance, 6)
  }
  // Each of the 5 rounds leaves 257.7 coins, which makes 1288.5. The ledger, the account and the
  // purchase sheet have to agree on it.
  expect([rows[0].Balance, (await user()).yuanbao, (await sheet(1, '24.0')).balance]).toEqual(
    Array(3).fill(1288.5),
  )
  expect((await ledger('period=2&selectType=2')).ResultList.length).toBeLessThan(7)
})

test('a membership paid with a coupon takes both once and prolongs what is left of the old one', async () => {
  const { user, sheet, post, ledger, payments } = await appOf(1002)
  const { VipEndTime, yuanbao } = await user()
  // The two coupons of user 1002 belong to projects 2 and 4, so none fits a membership, which is
  // project 6.
  expect((await sheet(1, '24.0')).list).toEqual([])
  expect(await post('/Account/PurchaseVip2', { id: 1, yuanbao: 24 })).toMatchObject({
    Result: true,
    data: { Success: true },
  })
  // The 30 days are added to the old end, not to the present time. `VipEndTime` counts seconds.
  expect(await user()).toMatchObject({ yuanbao: yuanbao - 24, VipEndTime: VipEndTime + 30 * 86_400 })

  const app = await appOf(1001)
  const { price, list } = await app.sheet(1, '24.0')
  // Of the six membership coupons of user 1001 one is used already. The other five accept a price
  // of 24, as the highest minimum among them is 20.
  expect([price, list.length, list.filter(({ recommend }) => recommend).length]).toEqual([24, 5, 1])
  // The cast tells the type checker that there is a first entry, which the length of 5 has just
  // shown.
  const [{ ticketId, afterCouponYuabao }] = list as [(typeof list)[0]]
  const buy = () => app.post('/Account/PurchaseVip2', { id: 1, yuanbao: 24, ticketId, ticketYuanbao: 19.2 })
  // 24 × 0.8 is 19.2, which a float holds only approximately, so an exact comparison would fail.
  expect(afterCouponYuabao).toBeCloseTo(19.2, 5)
  expect(await buy()).toMatchObject({ Result: true })
  // The same order again names a coupon that is now used. If it went through, the balance below
  // would be lower and a second payment would be listed.
  expect(await buy()).toMatchObject({ Result: false })
  // This user had no membership, so the 30 days count from the clock's start. The clock runs on
  // during the test, which is why the end may be up to a minute later.
  const end = Date.parse('2027-01-30T12:30Z') / 1000
  const now = await app.user()
  // 1288.5 − 19.2 leaves 1269.3 coins, and one of 7 usable coupons is gone.
  expect(now).toMatchObject({ yuanbao: 1269.3, CouponNum: 6, IsVip: true })
  expect(now.VipEndTime - end).toBeLessThan(60)
  expect((await app.ledger()).ResultList[0]).toMatchObject({ QiuBi: 19.2, Type: '消费', Balance: 1269.3 })
  // An array has to match in length too, so this also proves that there was a single payment. The
  // request keeps its form values as texts.
  expect(await app.payments()).toMatchObject([
    { userId: 1001, coins: -19.2, request: { id: '1', yuanbao: '24', ticketYuanbao: '19.2' } },
  ])
  // User 1002 still has one payment, so the purchase of user 1001 did not reach this ledger.
  expect([await ledger(), await payments()]).toMatchObject([{ PageCount: 1 }, { length: 1 }])
})

// Each form corrects the first mistake of the one before and keeps the later ones. The answers
// therefore show the order of the checks: article, price, coupon, reduced price, balance.
test('a purchase is refused for the first thing that is wrong, and takes nothing', async () => {
  const app = await appOf(1001)
  // 5 coins are too few for 19.2 but enough for the price of 2.4 at the end.
  await app.control('user/1001?yuanbao=5')
  const [coupon] = (await app.sheet(1, '24.0')).list
  const buy = async (form: Record<string, string | number>) => {
    const { Result, Msg, Type } = await app.post('/Account/PurchaseVip2', form)
    expect(Result).toBe(false)
    // Too few coins are reported by `Type`, here 'recharge'. The other refusals are told apart by
    // their message.
    return Type ?? Msg
  }
  // Coupon ids are the user id times 1000 plus a running number, so 1002001 is the first coupon of
  // user 1002 and not one of this user's.
  const wrongCoupon = { ticketId: 1002001, ticketYuanbao: 1 }
  expect([
    await buy({ id: 99, yuanbao: 1, ...wrongCoupon }),
    await buy({ id: 1, yuanbao: 23, ...wrongCoupon }),
    await buy({ id: 1, yuanbao: 24, ...wrongCoupon }),
    await buy({ id: 1, yuanbao: 24, ticketId: coupon!.ticketId, ticketYuanbao: 4.8 }),
    await buy({ id: 1, yuanbao: 24, ticketId: coupon!.ticketId, ticketYuanbao: 19.2 }),
  ]).toEqual([
    expect.stringContaining('下架'),
    expect.stringContaining('价格'),
    expect.stringContaining('优惠券'),
    expect.stringContaining('优惠'),
    'recharge',
  ])
  // The price falls from 24 to 2.4, so a form with the old price is refused even without a coupon.
  await app.control('prices?factor=0.1')
  expect(await buy({ id: 1, yuanbao: 24 })).toContain('价格')
  // This has to come before the last purchase, which does succeed and takes coins.
  expect([await app.user(), await app.payments()]).toMatchObject([{ yuanbao: 5, CouponNum: 7 }, []])
  expect(await app.post('/Account/PurchaseVip2', { id: 1, yuanbao: 2.4 })).toMatchObject({ Result: true })
})

test('a payment whose answer is lost, slow or late is charged once', async () => {
  const app = await appOf(1001)
  const order = { id: 7, yuanbao: 18.5 }
  const paid = async () => (await app.payments()).length
  // The client gives up after 100 ms, well before the 300 ms of the disturbances below.
  const giveUp = () =>
    app.send('/Account/PurchaseVip', {
      method: 'POST',
      body: new URLSearchParams({ id: '7', yuanbao: '18.5' }),
      signal: AbortSignal.timeout(100),
    })
  // With 'lost' and 'slow' the payment is already booked when the client sees an error.
  await app.control('disturb?how=lost')
  await expect(app.post('/Account/PurchaseVip', order)).rejects.toThrow()
  expect(await paid()).toBe(1)

  await app.control('disturb?how=slow&delayMs=300')
  await expect(giveUp()).rejects.toThrow()
  expect(await paid()).toBe(2)

  // With 'late' the payment itself comes after the delay. The count is still 2 when the client
  // gives up, and polling waits for the third.
  await app.control('disturb?how=late&delayMs=300')
  await expect(giveUp()).rejects.toThrow()
  expect(await paid()).toBe(2)
  await expect.poll(paid).toBe(3)
  expect((await app.user()).yuanbao).toBe(1288.5 - 3 * 18.5)
})

test('coupons come by project and order, and the end of each moves it to the past ones', async () => {
  const { coupons, get, control, user } = await appOf(1001)
  const { projects } = await coupons('projects=0&sortType=1&status=1&api=3')
  // These are the projects with usable coupons, in the order of the tabs. Project 2 is absent
  // because its coupon ended two days ago.
  expect(projects.map(({ key }) => key)).toEqual([6, 1, 3])
  const list = async (status: number, sortType = 1) =>
    (await coupons(`projects=1,2,3,4,5,6&sortType=${sortType}&status=${status}&api=2`)).list
  const usable = await list(1)
  // Nine coupons less the used one and the ended one.
  expect(usable).toHaveLength(7)
  // The free membership coupon never ends. It is sent with 0 seconds and sorted last, not first as
  // its number would suggest.
  expect(usable.at(-1)?.expireTime?.seconds).toBe(0n)
  expect((await list(1, 3))[0]).toMatchObject({ ticketType: 1 })
  expect((await list(2)).map(({ ticketState }) => ticketState).sort()).toEqual([2, 3])
  expect((await coupons('projects=1&sortType=1&status=1&api=2')).list).toHaveLength(1)
  // One coupon leads to a web page of the servers, the other to a page in the app.
  const routeOf = (project: number) => usable.find(({ useProject }) => useProject === project)?.route
  expect([routeOf(6), routeOf(3)]).toEqual([expect.stringMatching(/^http.*\/api\/vip$/), '/communitymain'])
  // Coupons that end within 4 days count: one has 20 hours left, the other 3 days and 2 hours. A
  // day later the first has ended.
  expect(await get('/Member/GetTicketAboutExpire')).toBe(2)

  await control('clock?forwardMs=86400000')
  expect(await get('/Member/GetTicketAboutExpire')).toBe(1)
  expect([(await list(1)).length, (await list(2)).length, (await user()).CouponNum]).toEqual([6, 3, 6])
})

// The store takes 2 coins and adds a coupon to the 7; the membership takes 24 and leaves the
// coupons alone.
test.each([
  ['/CouponStore', { yuanbao: 1286.5, CouponNum: 8, IsVip: false }],
  ['/vip', { yuanbao: 1264.5, CouponNum: 7, IsVip: true }],
])('what the page %s sells is there at once', async (path, bought) => {
  const { send, post, user } = await appOf(1001)
  const page = await (await send(path)).text()
  // Takes the price and the further form fields from the first buy button. The fields are appended
  // directly to the price, so the page has to supply their leading separator.
  const [, price, fields] = /buy\(this, (\d+), '([^']*)'/.exec(page)!
  expect(await post(`${path}?yuanbao=${price}${fields}`)).toMatchObject({ Result: true })
  expect(await user()).toMatchObject(bought)
})

test('memberships have their prices of the day', async () => {
  const { get } = await appOf(1001)
  // 24 coins over 30 days are 0.8 a day. The empty objects match any entry and just fix the number
  // of memberships at four.
  expect(await get('/Account/MemberFeeList?type=2')).toMatchObject([
    { Id: 1, Yuanbao: 24, PayDaily: 0.8 },
    {},
    {},
    {},
  ])
})

test('bought articles have the title and the author of their pages', async () => {
  const { articles, send } = await appOf(1001)
  const pages = [await articles(1), await articles(2)]
  expect(pages.map(({ pageIndex, pageCount }) => [pageIndex, pageCount])).toEqual([
    [1, 2],
    [2, 2],
  ])
  // The entry has to be of kind 1, since its id is used for a news page below.
  const { title, articleId, userId, userName } = pages[0]!.articleList.find(({ kind }) => kind === 1)!
  const page = await (await send(`/news/${articleId}.html`)).text()
  expect(page).toContain(title)
  expect(page).toContain(`author/${userId}.html`)
  expect(page).toContain(userName)
})

test('coins go to a bank card, but for those that were topped up', async () => {
  const { get, post, user, ledger, control } = await appOf(1002)
  const exchange = (amount: string) => post(`/member/withdrawsubmit?amount=${amount}&verifyCode=123456`)
  const bind = (code: string) =>
    post(
      `/member/bindinfo?bankname=${encodeURIComponent('交通银行')}&bankcode=${code}&bankcardnum=6222600012345678&verifycode=123456`,
    )
  const refused = { Result: false, Msg: expect.any(String) }
  // No card is bound yet. The next request fails as well, because no code has been asked for.
  expect(await exchange('100')).toMatchObject(refused)
  expect(await bind('comm')).toMatchObject(refused)
  await post('/member/sendbindbankcardmsg')
  // The bank code has to fit the bank's name: 'comm' goes with the name sent here, 'icbc' does
  // not.
  expect(await bind('icbc')).toMatchObject(refused)
  expect(await bind('comm')).toMatchObject({ Result: true })
  expect(await bind('comm')).toMatchObject(refused)

  await post('/pay/card?money=100')
  // The 100 coins just topped up count in the balance of 660.5, but only the 560.5 received before
  // can be exchanged.
  expect((await get('/member/withdraw')).data).toMatchObject({
    Bank: '交通银行',
    BankNumber: '****5678',
    IsBind: true,
    yuanbao: 660.5,
    CanGetYuanbao: 560.5,
  })
  await post('/member/sendwithdrawmsg')
  // 561 is just above the 560.5 available, and '1e2' would be 100 if it were simply converted to a
  // number.
  for (const amount of ['99', '561', '1e2']) expect(await exchange(amount)).toMatchObject(refused)
  expect(await exchange('100')).toMatchObject({ Result: true, data: { needPhoto: 0 } })
  expect(await exchange('100')).toMatchObject(refused)
  expect([await user(), (await ledger()).ResultList[0]]).toMatchObject([
    { yuanbao: 560.5, IsBind: true },
    { QiuBi: 100, Type: '兑换', Balance: 560.5 },
  ])

  // It is Thursday evening. The next review is on Monday.
  const state = async () => (await post('/member/exchangelog?pagesize=30')).data.ResultList[0].state
  const states = [await state()]
  // The jumps add up: 4 days lead from Thursday to Monday, one more to Tuesday.
  for (const days of [4, 1]) {
    await control(`clock?forwardMs=${days * 86_400_000}`)
    states.push(await state())
  }
  expect(states).toEqual(['审核中', '已审核', '已到账'])
})

test('each way to pay has a page that names the user and adds the coins', async () => {
  const { get, send, post, user } = await appOf(1001)
  const { H5List } = (await get('/pay/GetPayConfig')).data
  for (const { url } of H5List) {
    const page = await (await send(`${url}?money=200.0&fromkind=1`)).text()
    expect([page.includes('林间晚风'), page.includes('￥200'), page.includes('210球币')]).toEqual([
      true,
      true,
      true,
    ])
    expect(await post(`${url}?money=200.0&fromkind=1`)).toMatchObject({ Result: true })
  }
  expect(await post(`${H5List[0].url}?money=9`)).toMatchObject({ Result: false })
  // 200 paid bring 210 coins. The total of 420 also fixes the number of ways to pay at two.
  expect((await user()).yuanbao).toBe(1288.5 + 420)
})

test('the seventh check-in in a row brings a coupon', async () => {
  const { post, control, coupons } = await appOf(1001)
  const titles = async () =>
    (await coupons('projects=6&sortType=2&status=1&api=2')).list.map(({ ticketTitle }) => ticketTitle)
  const month = async () => (await post('/account/DailyCheckInLog')).MonthData
  // The row of check-ins stands at two days, and today, the 31st, is still open. Five more make
  // seven.
  expect(await month()).toMatchObject({ Year: 2026, Month: 12, KeepCheckInDays: 2, Dates: [29, 30] })
  const notes: string[] = []
  for (let date = 0; date < 5; date++) {
    notes.push((await post('/account/DailyCheckIn')).Rights[0].Note)
    // A second check-in on the same day is refused.
    expect(await post('/account/DailyCheckIn')).toMatchObject({ Result: false })
    expect((await titles()).includes('连续签到7天奖励')).toBe(date === 4)
    // The clock stays put after the fifth check-in, so the month read below is that of 4 January.
    if (date < 4) await control('clock?forwardMs=86400000')
  }
  expect([notes[0], notes[4]]).toEqual(['再签4天得优惠券', expect.stringContaining('获得')])
  // The row of seven days runs on across the new year, while `Dates` lists the days of the current
  // month alone.
  expect(await month()).toMatchObject({ Year: 2027, Month: 1, KeepCheckInDays: 7, Dates: [1, 2, 3, 4] })
})

test.each([
  ['football', 1],
  ['basketball', 2],
])('members see the analysis of the %s match, all others only what is promised', async (sport, sportType) => {
  const [member, other] = [await appOf(1002), await appOf(1003)]
  // The match comes from the member's app, but its id serves both users, as the season is the same
  // for all.
  const [match] = await member.control(sport, 'GET')
  const detail = (app: typeof member) =>
    app.get(`/vip/VipMatchDetail?sportType=${sportType}&scheduleId=${match.id}`)
  const [all, part] = [await detail(member), await detail(other)]
  expect([all.Result, part.Result]).toEqual([true, false])
  const { AiPredict, GmmModelData, PredictData } = all.data.VipMatchDetailData
  expect(AiPredict).toMatchObject({ HomeTeam: match.home, AwayTeam: match.away })
  // A refused user still gets data: the same `AiPredict` as the member, and nothing besides.
  expect(part.data.VipMatchDetailData).toEqual({ AiPredict })
  expect(PredictData.StatData).toHaveLength(2)
  for (const rate of Object.values({ ...GmmModelData.HomeOdds, ...GmmModelData.GuestOdds })) {
    expect(rate).toBeGreaterThanOrEqual(0)
    expect(rate).toBeLessThanOrEqual(1)
  }
})
