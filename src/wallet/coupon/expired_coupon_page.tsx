import { useTexts } from '#/core/intl/texts.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { myCouponTexts } from '#/wallet/intl/my_coupon_texts.ts'

export function ExpiredCouponPage() {
  const texts = useTexts(myCouponTexts)
  return (
    <PageFrame title={texts.meCouponCannotUseTitle}>
      <UnfinishedPage />
    </PageFrame>
  )
}
