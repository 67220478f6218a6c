/*
 * Draws what an article costs, either compactly beside a gem or in words with the monetary unit.
 * Both forms take the same Priced fields and let discountYuanbao alone decide whether the regular
 * price is crossed out; discountText merely adds a label to the compact form. The unit comes from
 * the appearance service, so the worded form has to be drawn where services are available.
 */
import { Gem } from 'lucide-react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { articleRowTexts } from '#/prospect/intl/article_row_texts.ts'
import type { ArticleSimpleContentModel } from '#/prospect/model/article_models.ts'
import styles from './article_price.module.css'

type Priced = Pick<ArticleSimpleContentModel, 'yuanbao' | 'discountYuanbao' | 'discountText'>

/** The price of an article. If there is a discount, the regular price stands beside it, crossed out. */
export const ArticlePrice = ({ content }: { content: Priced }) => (
  <span className={styles.price}>
    {content.discountText && <span className={styles.reason}>{content.discountText}</span>}
    <Gem size={12} />
    {content.discountYuanbao === undefined ? (
      amountText(content.yuanbao)
    ) : (
      <>
        <del className={styles.former}>{amountText(content.yuanbao)}</del>
        {amountText(content.discountYuanbao)}
      </>
    )}
  </span>
)

/** The price of an article in words. */
export function ArticlePriceInWords({ content: { yuanbao, discountYuanbao } }: { content: Priced }) {
  const texts = useTexts(articleRowTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  // Compares with undefined because 0 is a real discount: 38 reduced to 0 must still show the 0
  // and cross out the 38.
  if (discountYuanbao === undefined)
    return (
      <span className={styles.inWords}>
        <b>{amountText(yuanbao)}</b>
        {unit}
      </span>
    )
  // Puts the reduced price first, the reverse of ArticlePrice. With 38 reduced to 8.1, the text
  // for 8.1 comes first, then 38 with its unit, crossed out.
  return (
    <span className={styles.inWords}>
      <span className={styles.discount}>
        {texts.prArticleListDiscountPriceText(amountText(discountYuanbao))}
      </span>
      <del className={styles.former}>
        {amountText(yuanbao)}
        {unit}
      </del>
    </span>
  )
}
