import { format } from 'date-fns'
import { useTexts } from '#/core/intl/texts.ts'
import { type CouponModel, CouponState, getRemainingDays } from '#/wallet/coupon/coupon_model.ts'
import { couponTexts } from '#/wallet/intl/coupon_texts.ts'
import styles from './expiry_line.module.css'

/** The days left are told when they are few. */
const FEW_DAYS = 10

/** Until when a coupon can be used, and how soon that is. For one that is of no use any more only the day is told. */
export function ExpiryLine({ coupon: { expireTime, state } }: { coupon: CouponModel }) {
  const texts = useTexts(couponTexts)
  if (!expireTime) return texts.mecouponNeverExpire
  const days = getRemainingDays(expireTime)
  const isSoon = state === CouponState.canUse && days >= 0 && days <= FEW_DAYS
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
