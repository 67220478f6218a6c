import { page } from '#/framework/vq_router2/page.ts'

/** The page with the coupons that can't be used any more. */
export const ExpiredCoupon = page()('ExpiredCoupon')

/** The page on which users exchange their coins for money. */
export const MoneyExchange = page()('MoneyExchange')
export const MoneyExchangeRecord = page()('MoneyExchangeRecord')

/** The page on which users bind the bank card for their payouts. The current user shows whether it succeeded. */
export const BindBankCard = page()('BindBankCard')

/** The page that sells coins through the operators' own payment pages. */
export const RechargeGeneral = page()('RechargeGeneral')

/**
 * The page that sells coins through an app store. This repository has no such page: a build for a store that demands it
 * would add it.
 */
export const RechargeIap = page()('RechargeIap')
