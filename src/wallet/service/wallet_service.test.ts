import { beforeEach, expect, test, vi } from 'vitest'
import { HttpResultType } from '#/core/http/http_result.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow, Failure, Success } from '#/framework/vq/result.ts'
import { banks } from '#/wallet/bank_card/banks.ts'
import { CouponSortType, CouponState, CouponStatus, CouponType } from '#/wallet/coupon/coupon_model.ts'
import { toAdBlock, toVipBlock } from '#/wallet/membership/package_models.ts'
import { BoughtArticleListSchema } from '#/wallet/protos/bought_articles_pb.ts'
import { CouponListSchema, CouponSelListSchema } from '#/wallet/protos/coupons_pb.ts'
import { WalletService } from '#/wallet/service/wallet_service.ts'

let server: TestServer
let service: WalletService

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new WalletService(server.client)
})

const month = {
  Id: 1,
  Name: '月卡',
  OYuanbao: 30,
  Yuanbao: 24,
  PayDaily: 0.8,
  Conserve: 6,
  DiscountText: '8折',
  Default: 1,
  Tips: '立省',
  TipsLogo: '/vip/save.png',
}
const vip = toVipBlock(month)
/** The price that the user has seen on the sheet: it was raised since the packages were loaded. */
const confirmed = { price: 28, realCost: 28 }
const item = { project: CouponProject.vip, fun: CouponFun.query, id: 1, yuanbao: 12.5 }

test.each<[string, () => Promise<unknown>]>([
  [
    'GET /member/MyCoupons?projects=1%2C3&sortType=3&status=2&api=2',
    () => service.getCoupons([1, 3], CouponSortType.amount, CouponStatus.canNotUse),
  ],
  ['GET /member/MyCoupons?projects=0&sortType=1&status=1&api=3', () => service.getCouponProjects()],
  [
    'GET /member/CouponSelectList?project=3&fun=1&id=1&yuanbao=10.0',
    () => service.getCouponSelectList({ ...item, project: CouponProject.forum, yuanbao: 10 }),
  ],
  ['POST /Account/PurchaseVip2 {"id":1,"yuanbao":"28"}', () => service.purchaseVip(vip, confirmed)],
  [
    'POST /Account/PurchaseVip2 {"id":1,"yuanbao":"28","ticketId":7,"ticketYuanbao":"0"}',
    () => service.purchaseVip(vip, { ...confirmed, ticketId: 7, ticketYuanbao: 0 }),
  ],
  [
    'POST /Account/PurchaseVip {"id":7,"yuanbao":"1200"}',
    () => service.closeAd(toAdBlock({ Id: 7, Name: '年', OYuanbao: 1200 })),
  ],
  [
    'GET /vip/VipMatchDetail?sportType=2&scheduleId=7&api=2',
    () => service.getVipMatchDetail(SportsType.basketball, 7),
  ],
  [
    'POST /member/withdrawsubmit?amount=100&verifyCode=123456',
    () => service.submitMoneyExchange('100', '123456'),
  ],
  [
    `POST /member/bindinfo?bankname=${encodeURIComponent('交通银行')}&bankcode=comm&bankcardnum=62&verifycode=1`,
    () => service.bindBankCard(banks[5]!, '62', '1'),
  ],
  ['POST /member/exchangelog?pagesize=30', () => service.fetchMoneyExchangeRecord()],
  [
    'POST /member/qiubidetail?period=4&selectType=0&pagesize=30&pageIndex=2',
    () => service.fetchMoneyExchangeDetail(4, 0, 2),
  ],
  ['GET /BallPub/MyArticle?pageIndex=2&types=0', () => service.getPayedArticlePaging(2)],
])('%s', async (request, send) => {
  await send()
  const sent = server.sent.map(({ method, uri, body }) => {
    const { pathname, search } = new URL(uri)
    return `${method} ${pathname}${search}${body ? ` ${JSON.stringify(body)}` : ''}`
  })
  expect(sent).toEqual([request])
})

test.each<[string, () => Promise<unknown>, unknown, object]>([
  ['a membership', () => service.getVipBlockList(), [month], [{ yuanbao: 24, isDefault: true }]],
  [
    'time without adverts',
    () => service.getAdBlockList(),
    [{ Id: 7, Name: '30天', OYuanbao: 20, Yuanbao: 18.5 }],
    [{ id: 7, name: '30天', oYuanbao: 20, yuanbao: 18.5 }],
  ],
  [
    'the ledger',
    () => service.fetchMoneyExchangeDetail(4, 0),
    {
      Result: true,
      data: {
        ResultList: [
          null,
          {
            QiuBi: 24,
            OprTime: '20261230193000',
            Sign: '-',
            Description: null,
            Type: '消费',
            Balance: 1288.5,
          },
        ],
        PageIndex: '1',
        PageCount: 3,
      },
    },
    {
      items: [{ oprTime: new Date('2026-12-30T19:30:00+08:00'), qiuBi: 24, balance: 1288.5 }],
      nextPageIndex: 2,
    },
  ],
  [
    'exchanges',
    () => service.fetchMoneyExchangeRecord(),
    {
      Result: true,
      data: {
        ResultList: [{ OprTime: '20261228170000', QiuBi: 100, state: '已审核' }],
        PageIndex: 1,
        PageCount: 1,
      },
    },
    { items: [{ qiuBi: 100, state: '已审核' }], nextPageIndex: undefined },
  ],
  [
    'the calendar',
    () => service.getCheckInCalendar(),
    {
      Result: true,
      MonthData: {
        Year: 2026,
        Month: 12,
        TotalCheckInDays: 2,
        KeepCheckInDays: 2,
        Dates: [29, 30],
        Prizes: [{ RightType: 1, PrizeDesc: '<b>7</b>天' }],
      },
    },
    { year: 2026, month: 12, keepCheckInDays: 2, dates: [29, 30], prizes: [{ prizeDesc: '<b>7</b>天' }] },
  ],
  ['a check-in', () => service.checkIn(), { Result: true, Rights: [{ GetDays: 1 }] }, { getDays: 1 }],
  ['a check-in for nothing', () => service.checkIn(), { Result: true }, { getDays: undefined }],
  [
    'ways to pay',
    () => service.getRechargeConfig(),
    {
      Result: true,
      data: {
        H5List: [
          { name: '银行卡', icon: '/c.png', url: '/pay/card', checked: true, isOpenInBrowser: false },
          { name: '其他', icon: '/d.png', url: '/pay/other', checked: 1 },
        ],
        rechargeTips: '',
        warningTips: null,
      },
    },
    { h5List: [{ checked: true }, { checked: false, isOpenInBrowser: false }], rechargeTips: undefined },
  ],
  [
    'what a refusal shows of a match',
    () => service.getVipMatchDetail(SportsType.football, 7),
    {
      Result: false,
      data: {
        VipActivateCount: 1234,
        FeeExperts: [{ UserId: 1102, TodayJoin: 1 }, null, 'x'],
        VipMatchDetailData: {
          GmmModelData: { HomeOdds: { GoalOdds: 0.46 }, Result: '主队不败' },
          DataAnomaly: { DataChange: [{ Records: { ChangeKind: 1, FirstValue: '0.82' } }] },
          AiPredict: { PredictContent: ['<b>主胜</b>', 5], HomeScore: 2 },
        },
      },
    },
    {
      isShow: false,
      vipActivateCount: 1234,
      feeExperts: [{ userId: 1102, userName: '', todayJoin: 1 }],
      data: {
        predictData: [],
        gmmModelData: { homeOdds: { goalOdds: 0.46, lossOdds: 0 }, guestOdds: undefined },
        dataAnomaly: [{ records: { changeKind: 1, firstValue: '0.82', liveValue: '' } }],
        aiPredict: { predictContent: ['<b>主胜</b>'], homeScore: 2, awayScore: undefined },
      },
    },
  ],
])('reads %s', async (_, load, answer, expected) => {
  server.answer = answer
  expect(dataOrThrow((await load()) as never)).toMatchObject(expected)
})

test.each([
  [
    { Result: true, Msg: '购买成功', data: { Success: true } },
    { result: true, msg: '购买成功' },
  ],
  [{ Result: true, data: { CloseAd: false } }, { result: false }],
  [
    { Result: false, Msg: '价格已变' },
    { result: false, msg: '价格已变' },
  ],
  [
    { Result: true, Type: 'recharge' },
    { result: true, type: HttpResultType.recharge },
  ],
  // The answer doesn't say whether the user has paid.
  [{ Result: true, data: {} }, undefined],
  ['<html>', undefined],
])('a purchase answered with %j', async (answer, reply) => {
  server.answer = answer
  const result = await service.purchaseVip(vip, confirmed)
  if (reply) expect(dataOrThrow(result)).toMatchObject(reply)
  else expect(result).toBeInstanceOf(Failure)
})

test.each([
  ['without its fraction', 12, 12.5],
  ['not at all', undefined, 12.5],
  ['as another one', 20, 20],
])('the price that the server tells %s', async (_, price, shown) => {
  server.answerWith(CouponSelListSchema, { balance: 1288.55, price, list: [{ afterCouponYuabao: 9.9 }] }, 5)
  const sheet = dataOrThrow(await service.getCouponSelectList(item))
  expect(sheet).toMatchObject({ balance: 1288.55, price: shown, coupons: [{ afterCouponCost: 9.9 }] })
})

test('a raised price of a membership is shown with its fraction', async () => {
  server.answerWith(CouponSelListSchema, { price: 28 })
  vi.spyOn(service, 'getVipBlockList').mockResolvedValue(
    new Success([toVipBlock({ ...month, Yuanbao: 28.8 })]),
  )
  expect(dataOrThrow(await service.getCouponSelectList({ ...item, yuanbao: 24 })).price).toBe(28.8)
})

test('a check-in goes through to its answer, although it looks like a read', async () => {
  server.answer = { Result: true, Rights: [{ GetDays: 3 }] }
  const checkIn = service.checkIn()
  service.dispose()
  expect(dataOrThrow(await checkIn).getDays).toBe(3)
})

test('a refused check-in fails with the words of the server', async () => {
  server.answer = { Result: false, Msg: '今天已签到' }
  expect(await service.checkIn()).toMatchObject({ message: '今天已签到' })
})

test('a check-in fails with the end of the login, which the app tells by itself', async () => {
  server.endLogin()
  expect(await service.checkIn()).toMatchObject({ error: server.refusal })
})

test('nothing can be paid for if the server sends no data about it', async () => {
  server.answerWith(CouponSelListSchema, {})
  expect(await service.getCouponSelectList(item)).toBeInstanceOf(Failure)
})

test('coupons of kinds that this version does not know are shown, and the tabs keep their order', async () => {
  const projects = [
    { key: 6, value: '会员' },
    { key: 1, value: '前瞻' },
  ]
  const list = [
    { ticketType: 7, route: '' },
    { ticketState: 3, expireTime: { seconds: 60n } },
  ]
  server.answerWith(CouponListSchema, { list, projects })
  const coupons = dataOrThrow(await service.getCoupons([0], CouponSortType.expire, CouponStatus.canUse))
  expect(coupons).toMatchObject([
    { type: CouponType.free, state: CouponState.canUse, expireTime: undefined, route: undefined },
    { state: CouponState.expired, expireTime: new Date(60_000) },
  ])
  expect([...dataOrThrow(await service.getCouponProjects())]).toEqual([
    [6, '会员'],
    [1, '前瞻'],
  ])
})

test('an article of an unknown kind does not hide the others', async () => {
  const articleList = [{ kind: 3 }, { kind: 1, pubId: 4 }, { kind: 2, pubId: 4, pubName: '球吧' }]
  server.answerWith(BoughtArticleListSchema, { articleList, pageIndex: 1, pageCount: 1 })
  const { items } = dataOrThrow(await service.getPayedArticlePaging())
  expect(items.map(({ ballPub }) => ballPub)).toEqual([undefined, { id: 4, name: '球吧' }])
})
