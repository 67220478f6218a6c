/*
 * Offers packages of time without adverts and closes with the one the user agrees to buy. A tap on
 * a package first asks a question that names its price; only a confirmation closes the sheet with
 * that package. The payment itself is not made here but is left to whoever opened the sheet.
 */
import { X } from 'lucide-react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { packageTexts } from '#/wallet/intl/package_texts.ts'
import { OldPrice } from '#/wallet/membership/old_price.tsx'
import { type AdBlockModel, priceOf } from '#/wallet/membership/package_models.ts'
import { endText } from '#/wallet/membership/package_payments.ts'
import styles from './ad_block_widget.module.css'

interface Props {
  /**
   * The ids serve as React keys, so they must be unique within the list.
   */
  blocks: readonly AdBlockModel[]
  /** The end of the time without adverts that the user has bought before, in seconds since 1970. */
  closeAdTime?: number
}

/** Sells time without adverts. The result is the package that the user has confirmed. */
export function AdBlockWidget({ blocks, closeAdTime }: Props) {
  const texts = useTexts(packageTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  // The cross calls this without a package, so the opener has to treat an empty result as no
  // purchase.
  const close = useClose<AdBlockModel>()
  // The line at the foot is left out when this text is empty or undefined.
  const end = endText(closeAdTime)

  // The wrapper keeps quick taps from opening several questions at once.
  const ask = useOneAtATime(async (block: AdBlockModel) => {
    // Uses the price to be paid, not the old one: a package '30天' at 18.5 instead of 20 asks
    // 支付18.5球币，30天.
    const question = texts.meCloseAdConfirmTips(amountText(priceOf(block)), unit, block.name)
    // Any other answer leaves the sheet open, so the user can pick another package.
    if ((await ConfirmDialog.simple(question, { isSpending: true })) === ConfirmDialogResult.confirm)
      close(block)
  })
  return (
    <div className={styles.dialog} role="dialog" aria-modal aria-label={texts.meCloseAdDialogTitle}>
      <button
        type="button"
        className={styles.close}
        aria-label={texts.meCloseAdDialogClose}
        onClick={() => close()}
      >
        <X size={20} />
      </button>
      <h2>{texts.meCloseAdDialogTitle}</h2>
      <div className={styles.packages}>
        {blocks.map((block) => (
          <button key={block.id} type="button" className={styles.package} onClick={() => ask(block)}>
            <i>{block.name}</i>
            <span className={styles.price}>
              <FittingText>{amountText(priceOf(block))}</FittingText>
              <small>{unit}</small>
            </span>
            <OldPrice block={block} />
            <span className={styles.buy}>{texts.meCloseAdDialogOptionButton}</span>
          </button>
        ))}
      </div>
      {end && <p className={styles.end}>{end}</p>}
    </div>
  )
}
