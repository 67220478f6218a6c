import { ChevronDown, ChevronLeft } from 'lucide-react'
import { useState } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import type { CouponModel } from '#/wallet/coupon/coupon_model.ts'
import { ExpiryLine } from '#/wallet/coupon/expiry_line.tsx'
import { TornEdge } from '#/wallet/coupon/torn_edge.tsx'
import { couponPayTexts } from '#/wallet/intl/coupon_pay_texts.ts'
import styles from './coupon_select_widget.module.css'

/** If there are more coupons, only this many are shown at first. */
const fewCoupons = 4

interface Props {
  coupons: readonly CouponModel[]
  initialCoupon?: CouponModel
  /** The price without a coupon. */
  yuanbao: number
}

/** Lets the user choose one coupon or none. "Back" keeps the earlier choice. Pulling the sheet down drops it. */
export function CouponSelectWidget({ coupons, initialCoupon, yuanbao }: Props) {
  const texts = useTexts(couponPayTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const close = useClose<CouponModel>()
  const [selected, setSelected] = useState(initialCoupon)
  const [isFolded, setIsFolded] = useState(coupons.length > fewCoupons)
  const isLong = coupons.length > fewCoupons && !isFolded
  const shown = isFolded ? coupons.slice(0, fewCoupons) : coupons
  return (
    <div className={styles.sheet}>
      <div className={styles.beside} onClick={() => close(initialCoupon)} />
      <div className={styles.dialog}>
        <p className={styles.head}>
          {texts.meCouponSelectDialogTotalCount(coupons.length)}
          <button type="button" onClick={() => close(initialCoupon)}>
            <ChevronLeft size={16} />
            {texts.meCouponSelectDialogBack}
          </button>
        </p>
        <ul className={styles.list} data-long={isLong}>
          {shown.map((coupon) => (
            <CouponRow
              key={coupon.ticketId}
              coupon={coupon}
              isSelected={coupon.ticketId === selected?.ticketId}
              onSelect={(isSelected) => setSelected(isSelected ? coupon : undefined)}
            />
          ))}
        </ul>
        {isFolded && (
          <button type="button" className={styles.more} onClick={() => setIsFolded(false)}>
            {texts.meCouponSelectDialogShowMore}
            <ChevronDown size={16} />
          </button>
        )}
        <div className={styles.bar}>
          {selected && (
            <span>
              <MarkedText>
                {texts.meCouponSelectDialogDiscount(amountText(yuanbao - selected.afterCouponCost), unit)}
              </MarkedText>
            </span>
          )}
          <button type="button" onClick={() => close(selected)}>
            {texts.meCouponSelectDialogSubmit}
          </button>
        </div>
      </div>
    </div>
  )
}

interface CouponRowProps {
  coupon: CouponModel
  isSelected: boolean
  onSelect: (isSelected: boolean) => void
}

function CouponRow({ coupon, isSelected, onSelect }: CouponRowProps) {
  const texts = useTexts(couponPayTexts)
  return (
    <li className={styles.coupon} onClick={() => onSelect(!isSelected)}>
      {coupon.recommend && <i className={styles.badge}>{texts.meCouponSelectDialogRecommend}</i>}
      <div className={styles.name}>
        <b>{coupon.title}</b>
        <small>
          <ExpiryLine coupon={coupon} />
        </small>
      </div>
      <TornEdge isVertical className={styles.edge} />
      <div className={styles.value}>
        <FittingText className={styles.worth}>{coupon.typeName}</FittingText>
        <FittingText className={styles.condition}>{coupon.conditionDesc}</FittingText>
      </div>
      <TitleCheckbox value={isSelected} onChanged={onSelect} />
    </li>
  )
}
