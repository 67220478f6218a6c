import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import buttons from '#/ui/theme/button.module.css'
import { moneyExchangeTexts } from '#/wallet/intl/money_exchange_texts.ts'
import { MoneyExchangeForm } from '#/wallet/money_exchange/money_exchange_form.tsx'
import { MoneyExchangeRecord } from '#/wallet/routes.ts'

/** Pays coins out to the user's bank card. */
export function MoneyExchangePage() {
  const texts = useTexts(moneyExchangeTexts)
  const router = useRouter()
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { currentUser } = useUserLoginStatus()
  const records = (
    <button
      type="button"
      className={buttons.text}
      onClick={() => void router.navigate(new MoneyExchangeRecord())}
    >
      {texts.meMoneyExchangeRecordTitle}
    </button>
  )
  return (
    <AccountPage title={texts.meMoneyExchangeTitle(unit)} action={records}>
      {currentUser && <MoneyExchangeForm hasCard={currentUser.isBind} />}
    </AccountPage>
  )
}
