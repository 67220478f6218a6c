/*
 * Describes to the payment service how a chosen package is named, priced, sent and confirmed. Most
 * members are functions, so their texts and prices are worked out when the payment asks for them.
 * A purchase counts as done when the end time in question has moved later.
 */
import { format, fromUnixTime } from 'date-fns'
import type { Payment } from '#/core/contract/payment_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { packageTexts } from '#/wallet/intl/package_texts.ts'
import { type AdBlockModel, priceOf, type VipBlockModel } from '#/wallet/membership/package_models.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

/** A text like "2027.01.30 到期". Empty if there is no end. */
export const endText = (seconds = 0): string =>
  seconds > 0
    ? `${format(fromUnixTime(seconds), 'yyyy.MM.dd')} ${currentTexts(packageTexts).meCloseAdEndTime}`
    : ''

/**
 * A missing time counts as 0, so a first purchase passes: nothing before and 1700000000 now gives
 * true. Equal times give false.
 */
const isLater = (before = 0, now = 0) => now > before

/** The payment for a package of the membership. All places that sell the membership use it. */
export const vipPayment = (service: IWalletService, block: VipBlockModel): Payment => ({
  what: 'vip',
  which: () => block.name,
  coupon: { project: CouponProject.vip, fun: CouponFun.query, id: block.id, yuanbao: priceOf(block) },
  // The `!` relies on the payment service passing a choice for this payment, which has a coupon.
  // The compiler doesn't check that.
  send: (choice) => service.purchaseVip(block, choice!),
  isDone: (before, now) => isLater(before.vipEndTime, now.vipEndTime),
  successMessage: ({ vipEndTime }) => endText(vipEndTime),
})

export const adFreePayment = (service: IWalletService, block: AdBlockModel): Payment => ({
  what: 'ad-free',
  which: () => `${currentTexts(packageTexts).meCloseAdDialogTitle} ${block.name}`,
  price: () => priceOf(block),
  send: () => service.closeAd(block),
  isDone: (before, now) => isLater(before.closeAdTime, now.closeAdTime),
  successMessage: ({ closeAdTime }) => endText(closeAdTime),
})
