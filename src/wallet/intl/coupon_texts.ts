import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  mecouponNeverExpire: '有效期：长期有效',
  meCouponExpireAt: (date: string) => `有效期：至${date}`,
  meCouponRemainingDay: (n: number) => `（剩余${n}天）`,
  meCouponExpiredToday: '（今天过期）',
}

/** The texts that say how long a coupon can be used. */
export const couponTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    mecouponNeverExpire: '有效期：長期有效',
    meCouponRemainingDay: (n) => `（剩餘${n}天）`,
    meCouponExpiredToday: '（今天過期）',
  },
  en: simplified,
})
