import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { payedRecordTexts } from '#/wallet/intl/payed_record_texts.ts'
import type { PayedArticleModel } from '#/wallet/payed_record/payed_article_model.ts'
import { PayedArticleRow } from '#/wallet/payed_record/payed_article_row.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './payed_article_widget.module.css'

/** The time belongs to the key, because the user may buy an article again after access to it has ended. */
const keyOf = ({ type, articleId, payTime }: PayedArticleModel) => [type, articleId, payTime.getTime()].join()

/** The articles of experts and the topics of the forum that the user has bought. */
export function PayedArticleWidget() {
  const texts = useTexts(payedRecordTexts)
  const bloc = useBloc(
    (it) =>
      new PagingBloc(keyOf, (pageIndex) => it.getRequired(IWalletService).getPayedArticlePaging(pageIndex)),
  )
  return (
    <div className={styles.articles}>
      <p className={styles.period}>{texts.mePayedRecordArticleListDesc}</p>
      <PagingView bloc={bloc}>
        {(articles) => (
          <VirtualList items={articles} itemKey={keyOf} estimateHeight={() => 94} hasDividers>
            {(article) => <PayedArticleRow article={article} />}
          </VirtualList>
        )}
      </PagingView>
    </div>
  )
}
