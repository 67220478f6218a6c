/*
 * Turns a coupon into a card whose texts and button follow from its type, state and address. Type
 * and state are keys into two tables of texts, and the state also decides whether the coupon is
 * usable. That flag and the address together settle whether there is a button and whether it can
 * be pressed.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { type CouponModel, CouponState, CouponType } from '#/wallet/coupon/coupon_model.ts'
import { ExpandableText } from '#/wallet/coupon/expandable_text.tsx'
import { ExpiryLine } from '#/wallet/coupon/expiry_line.tsx'
import { TornEdge } from '#/wallet/coupon/torn_edge.tsx'
import { myCouponTexts } from '#/wallet/intl/my_coupon_texts.ts'
import styles from './coupon_card.module.css'

/**
 * A coupon with its value, its conditions and its last day. The button opens a page on which the coupon can be used.
 */
export function CouponCard({ coupon }: { coupon: CouponModel }) {
  const texts = useTexts(myCouponTexts)
  const { type, title, typeName, conditionDesc, desc, state, route } = coupon
  const isUsable = state === CouponState.canUse
  // The lookup has no fallback, because toCouponModel already replaces an unknown type with free
  // and an unknown state with canUse. A new member of either enum needs an entry in its table
  // here.
  const kinds = {
    [CouponType.free]: texts.meCouponTypeFree,
    [CouponType.discount]: texts.meCouponTypeDiscount,
    [CouponType.deduction]: texts.meCouponTypeDeduction,
  }
  // For a used or expired coupon the button is disabled and merely names the state.
  const uses = {
    [CouponState.canUse]: texts.meCouponUseButtonText,
    [CouponState.isUsed]: texts.meCouponUsedButtonText,
    [CouponState.expired]: texts.meCouponExpiredButtonText,
  }
  // A usable coupon with the address /vip gets an enabled button, one without an address gets
  // none, and a used one gets a disabled button with or without an address. A press is therefore
  // possible only when route is set, and the assertion in onClick relies on that.
  return (
    <article className={styles.coupon} data-usable={isUsable}>
      <span className={styles.kind}>{kinds[type]}</span>
      <div className={styles.main}>
        <div className={styles.name}>
          <h2>{title}</h2>
          <small>
            <ExpiryLine coupon={coupon} />
          </small>
        </div>
        <div className={styles.value}>
          <FittingText className={type === CouponType.free ? styles.free : styles.worth}>
            {typeName}
          </FittingText>
          <FittingText className={styles.condition}>{conditionDesc}</FittingText>
        </div>
      </div>
      <TornEdge />
      <div className={styles.foot}>
        <ExpandableText text={desc} />
        {/* Some usable coupons have no address to open, and so get no button. */}
        {(route || !isUsable) && (
          <button
            type="button"
            className={styles.use}
            disabled={!isUsable}
            onClick={() => void PageRouterHelper.navigatePath(route!)}
          >
            {uses[state]}
          </button>
        )}
      </div>
    </article>
  )
}
