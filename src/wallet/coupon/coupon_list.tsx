/*
 * Shows the coupons that the bloc has loaded as a virtual list of cards, and loads them again when
 * the user returns.
 */
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import { CouponCard } from '#/wallet/coupon/coupon_card.tsx'
import type { MyCouponBloc } from '#/wallet/coupon/my_coupon_bloc.ts'
import styles from './coupon_list.module.css'

export function CouponList({ bloc }: { bloc: MyCouponBloc }) {
  // The user may have used a coupon or bought another one on the page they come back from.
  useOnReturn(() => void bloc.load())
  // ticketId identifies a coupon to the list and to React, so it must be unique among the items.
  // The height is only an estimate, since a card can grow when its description is unfolded.
  return (
    <ContentView bloc={bloc}>
      {(coupons) => (
        <div className={styles.coupons}>
          <VirtualList
            items={coupons}
            itemKey={({ ticketId }) => ticketId}
            estimateHeight={() => 138}
            gap={12}
          >
            {(coupon) => <CouponCard key={coupon.ticketId} coupon={coupon} />}
          </VirtualList>
        </div>
      )}
    </ContentView>
  )
}
