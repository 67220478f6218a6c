import { page } from '#/framework/vq_router2/page.ts'

/** Coupons that can't be used any more. */
export const ExpiredCoupon = page()('ExpiredCoupon')

/** The exchange of coins for money. */
export const MoneyExchange = page()('MoneyExchange')
export const MoneyExchangeRecord = page()('MoneyExchangeRecord')

/** Where the user names the card that he is paid out to. The current user tells how it ended. */
export const BindBankCard = page()('BindBankCard')

/** The top-up on the maker's own pay pages. */
export const RechargeGeneral = page()('RechargeGeneral')

/** The top-up through an app store. No area has it: stores that demand it would bring it. */
export const RechargeIap = page()('RechargeIap')
