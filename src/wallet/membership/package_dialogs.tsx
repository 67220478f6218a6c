/*
 * Opens the two choices of package, one in a modal popup and one in a layer of the router. Both
 * give the chosen package back to `MembershipService`, which takes undefined to mean that nothing
 * is to be paid.
 */
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import { AdBlockWidget } from '#/wallet/membership/ad_block_widget.tsx'
import type { AdBlockModel, VipBlockModel } from '#/wallet/membership/package_models.ts'
import { PurchaseVipWidget } from '#/wallet/membership/purchase_vip_widget.tsx'

export const chooseVipPackage = (blocks: readonly VipBlockModel[], isVip: boolean) =>
  showModalPopup<VipBlockModel>(() => <PurchaseVipWidget blocks={blocks} isVip={isVip} />, {
    borderRadius: 16,
  })

export const chooseAdFreePackage = (blocks: readonly AdBlockModel[], closeAdTime?: number) =>
  router.showLayer<AdBlockModel>(() => <AdBlockWidget blocks={blocks} closeAdTime={closeAdTime} />)
