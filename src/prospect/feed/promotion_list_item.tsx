import type { ArticlePromotionModel } from '#/prospect/model/article_models.ts'
import { openArticle } from '#/prospect/view/open_article.ts'
import styles from './promotion_list_item.module.css'

/** An advertised article among the rows of a feed. */
export const PromotionListItem = ({ promotion }: { promotion: ArticlePromotionModel }) => (
  <button type="button" className={styles.row} onClick={() => void openArticle({ id: promotion.articleId })}>
    <span className={styles.text}>
      {promotion.labelName && (
        <span
          className={styles.label}
          data-coloured={promotion.labelBgColor !== undefined}
          style={{ background: promotion.labelBgColor }}
        >
          {promotion.labelName}
        </span>
      )}
      <bdi>{promotion.title}</bdi>
    </span>
  </button>
)
