import { useTexts } from '#/core/intl/texts.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { articleRowTexts } from '#/prospect/intl/article_row_texts.ts'
import type { ArticleSimpleContentModel } from '#/prospect/model/article_models.ts'
import { ArticlePayType } from '#/prospect/type/article_pay_type.ts'
import { ArticlePrice } from '#/prospect/view/article_price.tsx'
import styles from './article_facts.module.css'

interface FactsProps {
  content: ArticleSimpleContentModel
  /** Whether the user is the author. If so, the number of readers is shown even if it is 0. */
  isOwn?: boolean
}

/** What kind of tip the article has, and how many users have opened it. */
export function ArticleFacts({ content: { playDesc, playType, browseNum }, isOwn }: FactsProps) {
  const texts = useTexts(articleRowTexts)
  const name = playType === PlayType.rq ? texts.prArticlePlayTypeRq : texts.prArticlePlayTypeDx
  const play = playDesc || (playType && name)
  return (
    <>
      {play && <span className={styles.play}>{play}</span>}
      {browseNum !== undefined && (browseNum > 0 || isOwn) && (
        <span className={styles.readers}>
          <b className={styles.count}>{browseNum}</b>
          {texts.prArticleListBrowseCountLabel}
        </span>
      )}
    </>
  )
}

/** What the article asks of its readers, such as a price. */
export function ArticlePay({ content, isPriced }: { content: ArticleSimpleContentModel; isPriced: boolean }) {
  const texts = useTexts(articleRowTexts)
  if (content.payType === ArticlePayType.free) return texts.prArticleListFreeLabel
  if (content.payType === ArticlePayType.fans) return texts.prArticleListFansLabel
  return content.payType === ArticlePayType.fee && isPriced && <ArticlePrice content={content} />
}
