import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { CouponList } from '#/wallet/coupon/coupon_list.tsx'
import { CouponSortType, CouponStatus } from '#/wallet/coupon/coupon_model.ts'
import { MyCouponBloc } from '#/wallet/coupon/my_coupon_bloc.ts'
import { myCouponTexts } from '#/wallet/intl/my_coupon_texts.ts'
import { ExpiredCoupon } from '#/wallet/routes.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './my_coupon_widget.module.css'

const { expire, newly, amount } = CouponSortType

/** The usable coupons for certain projects. Build it anew for other projects. */
export function MyCouponWidget({ projects }: { projects: readonly number[] }) {
  const texts = useTexts(myCouponTexts)
  const bloc = useBloc(
    (it) => new MyCouponBloc(it.getRequired(IWalletService), projects, CouponStatus.canUse),
  )
  const sortType = useSubject(bloc.sortType)
  const titles = {
    [expire]: texts.meCouponSortExpire,
    [newly]: texts.meCouponSortNewly,
    [amount]: texts.meCouponSortAmount,
  }
  return (
    <div className={styles.tab}>
      <div className={styles.sorting}>
        {[expire, newly, amount].map((type) => (
          <button
            key={type}
            type="button"
            aria-pressed={type === sortType}
            onClick={() => bloc.setSortType(type)}
          >
            {titles[type]}
          </button>
        ))}
      </div>
      <CouponList bloc={bloc} />
      <PageLink className={styles.past} page={new ExpiredCoupon()}>
        {texts.meCouponCannotUseText}
      </PageLink>
    </div>
  )
}
