import { format } from 'date-fns'
import { useTexts } from '#/core/intl/texts.ts'
import { type CouponModel, CouponState, getRemainingDays } from '#/wallet/coupon/coupon_model.ts'
import { couponTexts } from '#/wallet/intl/coupon_texts.ts'
import styles from './expiry_line.module.css'

/** The remaining days are only shown up to this number. */
const fewDays = 10

/**
 * The last day on which a coupon can be used, and how many days are left if there are few. A used or expired coupon
 * only shows the day.
 */
export function ExpiryLine({ coupon: { expireTime, state } }: { coupon: CouponModel }) {
  const texts = useTexts(couponTexts)
  if (!expireTime) return texts.mecouponNeverExpire
  const days = getRemainingDays(expireTime)
  const isSoon = state === CouponState.canUse && days >= 0 && days <= fewDays
  return (
    <>
      {texts.meCouponExpireAt(format(expireTime, 'yyyy.MM.dd'))}
      {isSoon && (
        <span className={styles.soon}>
          {days === 0 ? texts.meCouponExpiredToday : texts.meCouponRemainingDay(days)}
        </span>
      )}
    </>
  )
}
