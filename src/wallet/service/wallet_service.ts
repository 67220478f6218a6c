import { fromBinary } from '@bufbuild/protobuf'
import type { CouponSelectResult } from '#/core/contract/coupon_select_result.ts'
import type { CouponUse } from '#/core/contract/payment_service.ts'
import type { IPriceService } from '#/core/contract/price_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import {
  fromJsonHttpResult,
  fromPayload,
  getPayload,
  ignoringStatus,
  pageOf,
  RemoteService,
  refusal,
  toAccepted,
} from '#/core/http/remote_service.ts'
import { fields, flag, list, listOf, orElse } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { doubleText, wireAmount } from '#/core/text/number_text.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import type { Bank } from '#/wallet/bank_card/banks.ts'
import {
  type CheckInCalendarModel,
  type CheckInRightModel,
  toCheckInCalendar,
  toCheckInRight,
} from '#/wallet/check_in/check_in_models.ts'
import {
  type CouponModel,
  CouponSortType,
  CouponStatus,
  toCouponModel,
} from '#/wallet/coupon/coupon_model.ts'
import { type CouponTipModel, toCouponTip } from '#/wallet/coupon/coupon_tip_model.ts'
import {
  type CouponPayModel,
  costOf,
  findCoupon,
  toCouponPayModel,
} from '#/wallet/coupon_pay/coupon_pay_model.ts'
import {
  type MoneyExchangeDetailModel,
  type MoneyExchangeDetailTypeModel,
  toMoneyExchangeDetail,
  toMoneyExchangeDetailType,
} from '#/wallet/ledger/money_exchange_detail_model.ts'
import {
  type AdBlockModel,
  priceOf,
  toAdBlock,
  toVipBlock,
  type VipBlockModel,
} from '#/wallet/membership/package_models.ts'
import { type BindInfoModel, toBindInfo } from '#/wallet/money_exchange/bind_info_model.ts'
import {
  type MoneyExchangeRecordModel,
  toMoneyExchangeRecord,
} from '#/wallet/money_exchange/money_exchange_record_model.ts'
import { type PayedArticleModel, toPayedArticlePaging } from '#/wallet/payed_record/payed_article_model.ts'
import { BoughtArticleListSchema } from '#/wallet/protos/bought_articles_pb.ts'
import { CouponListSchema, CouponSelListSchema } from '#/wallet/protos/coupons_pb.ts'
import {
  type RechargeConfigModel,
  type RechargePresetListModel,
  toRechargeConfig,
  toRechargePresetList,
} from '#/wallet/recharge/recharge_models.ts'
import { toVipMatchDetail, type VipMatchDetailModel } from '#/wallet/vip_match/vip_match_models.ts'

/**
 * What the servers do with the user's coins. Operations that spend coins return the whole `HttpResult` for a payment's
 * `send`. In them a refusal is no `Failure`, and the request always runs until its answer has come.
 */
export interface IWalletService extends IPriceService {
  getCoupons(
    projects: readonly number[],
    sortType: CouponSortType,
    status: CouponStatus,
  ): Promise<Result<CouponModel[]>>
  /** The titles of the projects for which the user has coupons, in the order of their tabs. */
  getCouponProjects(): Promise<Result<ReadonlyMap<number, string>>>
  getCouponSelectList(use: CouponUse): Promise<Result<CouponPayModel>>
  getCouponTips(): Promise<Result<CouponTipModel>>

  getVipBlockList(): Promise<Result<VipBlockModel[]>>
  getAdBlockList(): Promise<Result<AdBlockModel[]>>
  /** Pays the price that the user has confirmed. It may differ from that of the package, which is older. */
  purchaseVip(block: VipBlockModel, choice: CouponSelectResult): Promise<Result<HttpResult>>
  closeAd(block: AdBlockModel): Promise<Result<HttpResult>>
  getVipMatchDetail(sportType: SportsType, scheduleId: number): Promise<Result<VipMatchDetailModel>>

  getBindInfo(): Promise<Result<BindInfoModel>>
  sendMoneyExchangeCode(): Promise<Result>
  /** The data of the reply can be read with `toSubmitDepositResult`. */
  submitMoneyExchange(amount: string, verifyCode: string): Promise<Result<HttpResult>>
  fetchMoneyExchangeRecord(pageIndex?: number): Promise<Result<Paging<MoneyExchangeRecordModel>>>
  sendBindBankCode(): Promise<Result>
  bindBankCard(bank: Bank, cardNumber: string, verifyCode: string): Promise<Result>

  fetchMoneyExchangeDetailType(): Promise<Result<MoneyExchangeDetailTypeModel[]>>
  fetchMoneyExchangeDetail(
    period: number,
    selectType: number,
    pageIndex?: number,
  ): Promise<Result<Paging<MoneyExchangeDetailModel>>>
  getPayedArticlePaging(pageIndex?: number): Promise<Result<Paging<PayedArticleModel>>>

  getCheckInCalendar(): Promise<Result<CheckInCalendarModel>>
  checkIn(): Promise<Result<CheckInRightModel>>

  getRechargePresetList(): Promise<Result<RechargePresetListModel>>
  getRechargeConfig(): Promise<Result<RechargeConfigModel>>
}
export const IWalletService = serviceKey<IWalletService>('wallet.IWalletService')

const pageSize = 30

export class WalletService extends RemoteService implements IWalletService {
  getCoupons(projects: readonly number[], sortType: CouponSortType, status: CouponStatus) {
    const query = { projects: projects.join(), sortType, status, api: 2 }
    return this.getBytes(
      withQuery('member/MyCoupons', query),
      couponListOf(({ list }) => convertReadable(list, toCouponModel)),
    )
  }

  getCouponProjects() {
    const query = { projects: 0, sortType: CouponSortType.expire, status: CouponStatus.canUse, api: 3 }
    return this.getBytes(
      withQuery('member/MyCoupons', query),
      couponListOf(({ projects }) => new Map(projects.map(({ key, value }) => [key, value]))),
    )
  }

  async getCouponSelectList({ project, fun, id, yuanbao }: CouponUse) {
    const address = withQuery('member/CouponSelectList', { project, fun, id, yuanbao: doubleText(yuanbao) })
    const [reply, packages] = await Promise.all([
      this.getBytes(address, (bytes) => {
        const payload = getPayload(bytes, ignoringStatus)
        // An empty reply would make everything look free.
        if (payload.length === 0) throw refusal(undefined)
        return fromBinary(CouponSelListSchema, payload)
      }),
      // The reply has no fractions, but a membership is only sold at its exact price.
      project === CouponProject.vip ? this.getVipBlockList() : undefined,
    ])
    if (reply instanceof Failure) return reply
    const found = packages instanceof Success ? packages.data.find((it) => it.id === id) : undefined
    return new Success(toCouponPayModel(reply.data, found ? priceOf(found) : yuanbao))
  }

  async getCost(use: CouponUse, choice?: CouponSelectResult): Promise<Result<number>> {
    const result = await this.getCouponSelectList(use)
    if (result instanceof Failure) return result
    return new Success(costOf(result.data, findCoupon(result.data, choice?.ticketId)))
  }

  getCouponTips() {
    return this.getJson('member/GetCouponDesc', toCouponTip)
  }

  getVipBlockList() {
    return this.getJson('/Account/MemberFeeList?type=2', listOf(toVipBlock))
  }

  getAdBlockList() {
    return this.getJson('/Account/MemberFeeList?type=1', listOf(toAdBlock))
  }

  purchaseVip({ id }: VipBlockModel, { price, ticketId, ticketYuanbao }: CouponSelectResult) {
    return this.purchase('/Account/PurchaseVip2', id, price, {
      ticketId,
      ticketYuanbao: ticketYuanbao === undefined ? undefined : wireAmount(ticketYuanbao),
    })
  }

  closeAd(block: AdBlockModel) {
    return this.purchase('/Account/PurchaseVip', block.id, priceOf(block))
  }

  getVipMatchDetail(sportType: SportsType, scheduleId: number) {
    return this.getJson(withQuery('/vip/VipMatchDetail', { sportType, scheduleId, api: 2 }), (json) => {
      const { result, msg, data } = HttpResult.fromJson(json)
      // A user who isn't a member is refused, but still gets data with the part that everybody may see.
      if (!result && data == null) throw refusal(msg)
      return toVipMatchDetail(data)
    })
  }

  getBindInfo() {
    return this.getJson('member/withdraw', fromJsonHttpResult(toBindInfo))
  }

  sendMoneyExchangeCode() {
    return this.order('member/sendwithdrawmsg')
  }

  submitMoneyExchange(amount: string, verifyCode: string) {
    const address = withQuery('member/withdrawsubmit', { amount, verifyCode })
    return this.pay(address)
  }

  fetchMoneyExchangeRecord(pageIndex?: number) {
    const query = { pagesize: pageSize, pageIndex }
    return this.readByPost(withQuery('member/exchangelog', query), pageOf(toMoneyExchangeRecord))
  }

  sendBindBankCode() {
    return this.order('member/sendbindbankcardmsg')
  }

  bindBankCard({ name, code }: Bank, bankcardnum: string, verifycode: string) {
    const query = { bankname: name, bankcode: code, bankcardnum, verifycode }
    return this.order(withQuery('member/bindinfo', query))
  }

  fetchMoneyExchangeDetailType() {
    return this.getJson('member/getselecttype', (json) => {
      const { result, msg, data } = HttpResult.fromJson(json)
      if (!result) throw refusal(msg)
      return orElse(listOf(toMoneyExchangeDetailType), [])(data)
    })
  }

  fetchMoneyExchangeDetail(period: number, selectType: number, pageIndex?: number) {
    const query = { period, selectType, pagesize: pageSize, pageIndex }
    return this.readByPost(withQuery('member/qiubidetail', query), pageOf(toMoneyExchangeDetail))
  }

  getPayedArticlePaging(pageIndex?: number) {
    const address = withQuery('/BallPub/MyArticle', { pageIndex, types: 0 })
    return this.getBytes(address, fromPayload(BoughtArticleListSchema, toPayedArticlePaging, ignoringStatus))
  }

  getCheckInCalendar() {
    // This reply has its data beside "Result", not in it.
    return this.readByPost('/account/DailyCheckInLog', (json) => {
      const { result, msg } = HttpResult.fromJson(json)
      if (!result) throw refusal(msg)
      return toCheckInCalendar(fields(json).MonthData)
    })
  }

  /** The failure shows whether the server has refused the check-in, or whether its answer was lost: see `isRefusal`. */
  checkIn(): Promise<Result<CheckInRightModel>> {
    return this.orderData('/account/DailyCheckIn', (json) => {
      toAccepted(json)
      return toCheckInRight(orElse(list, [])(fields(json).Rights))
    })
  }

  getRechargePresetList() {
    return this.getJson('/pay/DepositAmt2', toRechargePresetList)
  }

  getRechargeConfig() {
    return this.getJson('/pay/GetPayConfig?api=2', fromJsonHttpResult(toRechargeConfig))
  }

  private purchase(
    path: string,
    id: number,
    price: number,
    coupon: HttpFields = {},
  ): Promise<Result<HttpResult>> {
    const form = { id, yuanbao: wireAmount(price), ...coupon }
    return this.pay(path, form, toPurchaseReply)
  }
}

const couponListOf = <T>(convert: Parameters<typeof fromPayload<typeof CouponListSchema, T>>[1]) =>
  fromPayload(CouponListSchema, convert, ignoringStatus)

/**
 * An accepted request only counts as a purchase if its data says so. A reply that sends the user elsewhere has no data.
 */
function toPurchaseReply(json: unknown): HttpResult {
  const reply = HttpResult.fromJson(json)
  if (!reply.result || reply.type) return reply
  const { CloseAd, Success } = fields(reply.data)
  return new HttpResult({ ...reply, result: flag(CloseAd ?? Success) })
}
