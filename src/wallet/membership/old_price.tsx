import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { packageTexts } from '#/wallet/intl/package_texts.ts'
import { type AdBlockModel, priceOf } from '#/wallet/membership/package_models.ts'
import styles from './old_price.module.css'

/**
 * The list price, struck through. If there is no discount it is invisible but keeps its room, so that all cards look
 * alike.
 */
export function OldPrice({ block }: { block: AdBlockModel }) {
  const texts = useTexts(packageTexts)
  return (
    <s className={`${styles.oldPrice} ${priceOf(block) === block.oYuanbao ? styles.hidden : ''}`}>
      {texts.meCloseAdDialogOptionOriginalPrice(amountText(block.oYuanbao))}
    </s>
  )
}
