/*
 * Shows the membership packages above a single button and closes with the chosen one as the
 * result. The choice is held by `useChosenPackage`, which serves both the grid and the button.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { packageTexts } from '#/wallet/intl/package_texts.ts'
import type { VipBlockModel } from '#/wallet/membership/package_models.ts'
import { PurchaseVipGrid, useChosenPackage } from '#/wallet/membership/purchase_vip_grid.tsx'
import styles from './purchase_vip_widget.module.css'

interface Props {
  blocks: readonly VipBlockModel[]
  isVip: boolean
}

/** The sheet on which the user chooses a package of the membership. */
export function PurchaseVipWidget({ blocks, isVip }: Props) {
  const texts = useTexts(packageTexts)
  const close = useClose<VipBlockModel>()
  // Without a default package nothing is chosen at first. The button is then disabled, so it can't
  // close the sheet without a package.
  const [chosen, choose] = useChosenPackage(blocks)
  return (
    <div className={`${surfaces.sheet} ${styles.sheet}`}>
      <PurchaseVipGrid blocks={blocks} chosen={chosen} onChoose={choose} />
      <button type="button" className={styles.submit} disabled={!chosen} onClick={() => close(chosen)}>
        {isVip ? texts.meVipPurchaseExtra : texts.meVipPurchase}
      </button>
    </div>
  )
}
