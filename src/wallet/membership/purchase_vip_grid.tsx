import { Check } from 'lucide-react'
import { useState } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { HighlightedText } from '#/ui/view_kit/text/highlighted_text.tsx'
import { packageTexts } from '#/wallet/intl/package_texts.ts'
import { OldPrice } from '#/wallet/membership/old_price.tsx'
import { priceOf, type VipBlockModel } from '#/wallet/membership/package_models.ts'
import styles from './purchase_vip_grid.module.css'

/**
 * Returns the chosen package, and a function to choose another. The user's choice stays when a newer list has it too;
 * otherwise the default package is chosen. Without a default it is undefined, and nothing can be bought.
 */
export function useChosenPackage(blocks: readonly VipBlockModel[]) {
  const [chosenId, setChosenId] = useState<number>()
  const chosen = blocks.find(({ id }) => id === chosenId) ?? blocks.find(({ isDefault }) => isDefault)
  return [chosen, (block: VipBlockModel) => setChosenId(block.id)] as const
}

interface Props {
  blocks: readonly VipBlockModel[]
  chosen: VipBlockModel | undefined
  onChoose: (block: VipBlockModel) => void
}

/** The packages of the membership. The choice comes from `useChosenPackage`. */
export const PurchaseVipGrid = ({ blocks, chosen, onChoose }: Props) => (
  <div className={styles.grid} role="radiogroup">
    {blocks.map((block) => (
      <Package
        key={block.id}
        block={block}
        isChosen={block.id === chosen?.id}
        onChoose={() => onChoose(block)}
      />
    ))}
  </div>
)

function Package({
  block,
  isChosen,
  onChoose,
}: {
  block: VipBlockModel
  isChosen: boolean
  onChoose: () => void
}) {
  const texts = useTexts(packageTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { name, payDaily, discountText } = block
  return (
    // biome-ignore lint/a11y/useSemanticElements: a radio button can't contain the whole card.
    <button type="button" role="radio" aria-checked={isChosen} className={styles.package} onClick={onChoose}>
      {discountText && <i className={styles.badge}>{discountText}</i>}
      <i className={styles.mark}>
        <Check size={10} strokeWidth={4} />
      </i>
      <span className={styles.name}>{name}</span>
      <span className={styles.price}>
        <FittingText>{`${amountText(priceOf(block))}${unit}`}</FittingText>
      </span>
      <OldPrice block={block} />
      {payDaily > 0 && (
        <span className={styles.daily}>
          {texts.meVipDailyPrice}
          <b>{amountText(payDaily)}</b>
          {unit}
        </span>
      )}
      <Tips block={block} />
    </button>
  )
}

/** Says how much the user saves. The amount has another colour. */
function Tips({ block: { tips, tipsLogo, conserve } }: { block: VipBlockModel }) {
  if (!tips || !tipsLogo) return null
  const amount = amountText(conserve)
  return (
    <span className={styles.tips}>
      <img src={UrlExt.fillWith(tipsLogo, url(HttpRequestUrlType.pic))} alt="" />
      <span>
        <HighlightedText highlighted={amount}>{conserve > 0 ? `${tips}(${amount})` : tips}</HighlightedText>
      </span>
    </span>
  )
}
