/*
 * Frames the exchange form with a title and a link to the earlier exchanges. The form's `hasCard`
 * comes from the current user, so it follows when a card is bound while the page is open.
 */
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import buttons from '#/ui/theme/button.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { moneyExchangeTexts } from '#/wallet/intl/money_exchange_texts.ts'
import { MoneyExchangeForm } from '#/wallet/money_exchange/money_exchange_form.tsx'
import { MoneyExchangeRecord } from '#/wallet/routes.ts'

/** The page on which users exchange their coins for money on their bank card. */
export function MoneyExchangePage() {
  const texts = useTexts(moneyExchangeTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  // Without a current user the page shows its title and link but no form. A changed user only
  // changes the form's property, so what has been typed stays.
  const { currentUser } = useUserLoginStatus()
  const records = (
    <PageLink className={buttons.text} page={new MoneyExchangeRecord()}>
      {texts.meMoneyExchangeRecordTitle}
    </PageLink>
  )
  return (
    <AccountPage title={texts.meMoneyExchangeTitle(unit)} action={records}>
      {currentUser && <MoneyExchangeForm hasCard={currentUser.isBind} />}
    </AccountPage>
  )
}
