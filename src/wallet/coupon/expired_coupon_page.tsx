import { useTexts } from '#/core/intl/texts.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { CouponList } from '#/wallet/coupon/coupon_list.tsx'
import { CouponStatus } from '#/wallet/coupon/coupon_model.ts'
import { MyCouponBloc } from '#/wallet/coupon/my_coupon_bloc.ts'
import { myCouponTexts } from '#/wallet/intl/my_coupon_texts.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'

const { prospect, guess, forum, plan, aiPrediction, vip } = CouponProject
const projects = [prospect, guess, forum, plan, aiPrediction, vip]

/** The coupons that have been used or have expired. It also has those for features that are closed now. */
export function ExpiredCouponPage() {
  const texts = useTexts(myCouponTexts)
  const bloc = useBloc(
    (it) => new MyCouponBloc(it.getRequired(IWalletService), projects, CouponStatus.canNotUse),
  )
  return (
    <PageFrame title={texts.meCouponCannotUseTitle}>
      <CouponList bloc={bloc} />
    </PageFrame>
  )
}
