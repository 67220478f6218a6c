/*
 * Lists past exchanges, fetched page by page from the wallet service. The bloc loads and holds the
 * records, `PagingView` hands them on and `VirtualList` draws them as rows. Both bloc and list
 * tell records apart by `keyOf`.
 */
import { format } from 'date-fns'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { moneyExchangeTexts } from '#/wallet/intl/money_exchange_texts.ts'
import type { MoneyExchangeRecordModel } from '#/wallet/money_exchange/money_exchange_record_model.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './money_exchange_record_page.module.css'

/**
 * A record has no id, so its time in milliseconds and its amount serve as one: 50 coins at
 * 1700000000000 give "1700000000000 50". Two records that agree in both have the same key.
 */
const keyOf = ({ oprTime, qiuBi }: MoneyExchangeRecordModel) => `${oprTime.getTime()} ${qiuBi}`

/** The list of the user's exchanges of coins for money, each with its state. */
export function MoneyExchangeRecordPage() {
  const texts = useTexts(moneyExchangeTexts)
  // The wallet service is looked up inside the callback, when a page is requested.
  const bloc = useBloc(
    (it) =>
      new PagingBloc(keyOf, (pageIndex) =>
        it.getRequired(IWalletService).fetchMoneyExchangeRecord(pageIndex),
      ),
  )
  return (
    <PageFrame title={texts.meMoneyExchangeRecordTitle}>
      <PagingView bloc={bloc}>
        {(records) => (
          <VirtualList items={records} itemKey={keyOf} estimateHeight={() => 56} hasDividers>
            {({ state, oprTime, qiuBi }) => (
              <div className={styles.record}>
                <span>{state}</span>
                <b>{amountText(qiuBi, 1)}</b>
                <time>{format(oprTime, 'yyyy-MM-dd HH:mm')}</time>
              </div>
            )}
          </VirtualList>
        )}
      </PagingView>
    </PageFrame>
  )
}
