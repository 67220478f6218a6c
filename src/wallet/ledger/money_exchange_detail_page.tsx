/*
 * Shows the user's coin movements under four column heads, with one filter for the period and one
 * for the type. Both filters read their state from the page's bloc and write the choice back to
 * it; the bloc then loads the list anew, and the paging view shows the result. The currency's name
 * is put into the title and two of the heads.
 */
import { format } from 'date-fns'
import { ChevronDown } from 'lucide-react'
import { useEffect } from 'react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { ledgerTexts } from '#/wallet/intl/ledger_texts.ts'
import { showChoiceDialog } from '#/wallet/ledger/choice_dialog.tsx'
import {
  keyOfMovement,
  LedgerPeriod,
  MoneyExchangeDetailBloc,
} from '#/wallet/ledger/money_exchange_detail_bloc.ts'
import type { MoneyExchangeDetailModel } from '#/wallet/ledger/money_exchange_detail_model.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './money_exchange_detail_page.module.css'

/** The list of all coins that the user has got or spent. */
export function MoneyExchangeDetailPage() {
  const texts = useTexts(ledgerTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  // The filters and the list must share this one bloc, since the filters change what the list
  // loads.
  const bloc = useBloc((it) => new MoneyExchangeDetailBloc(it.getRequired(IWalletService)))
  // In the order of the columns in `Movement`: time, type, coins moved and coins left. The titles
  // also serve as React keys, so they must differ from one another.
  const titles = [
    texts.meMoneyExchangeDetailSubTitleTime,
    texts.meMoneyExchangeDetailSubTitleType,
    texts.meMoneyExchangeDetailSubTitleStatus(unit),
    texts.meMoneyExchangeDetailSubTitleRemainMoney(unit),
  ]
  return (
    <PageFrame title={texts.meMoneyExchangeDetailTitle(unit)}>
      <div className={styles.filters}>
        <PeriodFilter bloc={bloc} />
        <TypeFilter bloc={bloc} />
      </div>
      <div className={styles.heads}>
        {titles.map((title) => (
          <FittingText key={title}>{title}</FittingText>
        ))}
      </div>
      <PagingView bloc={bloc}>
        {(movements) => (
          <VirtualList items={movements} itemKey={keyOfMovement} estimateHeight={() => 72} hasDividers>
            {(movement) => <Movement movement={movement} />}
          </VirtualList>
        )}
      </PagingView>
    </PageFrame>
  )
}

/**
 * Short names for the enum's members, used below as keys and as the dialog's items.
 */
const { last3Month, last1Month, last1Week, today } = LedgerPeriod

/**
 * The effect also runs once after mounting. The bloc already starts with the last three months and
 * ignores an unchanged choice, so that first run causes no extra load.
 */
function PeriodFilter({ bloc }: { bloc: MoneyExchangeDetailBloc }) {
  const texts = useTexts(ledgerTexts)
  const period = useSubject(bloc.currentSelectedDate)
  // When the language changes, the list goes back to its usual period.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `texts` changes with the language.
  useEffect(() => bloc.setCurrentDateType(last3Month), [bloc, texts])
  // Has to cover all periods of the enum, because both the button and the dialog look their titles
  // up here. A new period needs an entry here and a place in the dialog's items.
  const titles = {
    [last3Month]: texts.meMoneyExchangeDetailDateTypeLast3Month,
    [last1Month]: texts.meMoneyExchangeDetailDateTypeLast1Month,
    [last1Week]: texts.meMoneyExchangeDetailDateTypeLast1Week,
    [today]: texts.meMoneyExchangeDetailDateTypeToday,
  }

  // Goes through `useOneAtATime` so that quick taps don't stack several dialogs.
  const choose = useOneAtATime(async () => {
    const choice = await showChoiceDialog({
      title: texts.meMoneyExchangeDetailDateTypeTitle,
      items: [last3Month, last1Month, last1Week, today],
      selectedItem: period,
      // This `period` is the item being drawn and hides the selected one outside.
      titleBuilder: (period) => titles[period],
    })
    // A dialog closed without a choice gives nothing, and the period stays. Testing for truth is
    // enough because the periods start at 1; a period numbered 0 would be ignored here.
    if (choice) bloc.setCurrentDateType(choice)
  })
  return <ChoiceButton title={titles[period]} onTap={choose} />
}

/**
 * The choices come from the server with the first load, so this filter starts empty and fills in
 * when the bloc publishes the types.
 */
function TypeFilter({ bloc }: { bloc: MoneyExchangeDetailBloc }) {
  const texts = useTexts(ledgerTexts)
  const types = useSubject(bloc.typeList)
  const type = useSubject(bloc.currentSelectType)

  const choose = useOneAtATime(async () => {
    // The selected type is an element of the same list, either the first one set by the bloc or
    // one tapped here, so the dialog's comparison by identity finds it.
    const choice = await showChoiceDialog({
      title: texts.meMoneyExchangeDetailTypeTitle,
      items: types,
      selectedItem: type,
      titleBuilder: ({ text }) => text,
    })
    // The choice is an object, so a type whose value is 0 passes this test as well.
    if (choice) bloc.setCurrentSelectType(choice)
  })
  // Without types there is no title and no handler, which leaves the button disabled. It stays so
  // if the server returns an empty list.
  return <ChoiceButton title={type?.text} onTap={types.length > 0 ? choose : undefined} />
}

/**
 * Leaving out `onTap` is the way to disable the button.
 */
const ChoiceButton = ({ title, onTap }: { title?: string; onTap?: () => void }) => (
  <button type="button" disabled={!onTap} onClick={onTap}>
    {title && <FittingText>{title}</FittingText>}
    <ChevronDown size={16} />
  </button>
)

/**
 * Draws one row, its cells in the same order as the heads. Date and time are formatted in the
 * device's time zone. `balance` is what was left after this movement, not the present balance.
 */
const Movement = ({
  movement: { oprTime, type, qiuBi, balance, description },
}: {
  movement: MoneyExchangeDetailModel
}) => (
  <div className={styles.movement}>
    <time>
      <FittingText>{format(oprTime, 'yyyy-MM-dd')}</FittingText> {format(oprTime, 'HH:mm')}
    </time>
    <FittingText>{type}</FittingText>
    <FittingText className={styles.coins}>{amountText(qiuBi, 2)}</FittingText>
    <FittingText>{amountText(balance, 2)}</FittingText>
    <p>{description}</p>
  </div>
)
