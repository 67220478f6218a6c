/*
 * Gathers a bank, a card number and a message code and hands them to the wallet service. The bank
 * comes from a sheet, the other two from fields, and each has its own state here. The form and the
 * code field share one `submission`, and the page closes only after the binding has succeeded.
 */
import { ChevronRight } from 'lucide-react'
import { useState } from 'react'
import { CountDown } from '#/account/bloc/count_down.ts'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { withoutBlanks } from '#/account/type/phone_area.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { FieldLine } from '#/account/view/field/field_line.tsx'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import forms from '#/account/view/form/account_form.module.css'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import { type Bank, banks } from '#/wallet/bank_card/banks.ts'
import { bindCard } from '#/wallet/bank_card/bind_card.ts'
import { bankCardTexts } from '#/wallet/intl/bank_card_texts.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './bind_bank_card_page.module.css'

/** A form for the bank card to which the user's money is paid out. */
export function BindBankCardPage() {
  const texts = useTexts(bankCardTexts)
  const prompt = usePrompt()
  const close = useClose()
  // The phone number is only shown. Neither sending the code nor binding the card passes it on
  // from here.
  const { currentUser } = useUserLoginStatus()
  const walletService = useService(IWalletService)
  const loginManager = useService(IUserLoginManager)
  const countDown = useBloc(() => new CountDown())
  const submission = useFormSubmission()
  // Undefined until the user has chosen, which keeps the form incomplete.
  const [bank, setBank] = useState<Bank>()
  // Has the text as `withoutBlanks` returns it, while the field goes on showing what was typed.
  const [cardNumber, setCardNumber] = useState('')
  const [verifyCode, setVerifyCode] = useState('')

  async function chooseBank() {
    // Comparing by identity works because `bank` is always taken from the same constant list.
    const items = banks.map((value) => ({ title: value.name, value, isSelected: value === bank }))
    const chosen = await showGenerallyBottomModalPopup(items)
    // Closing the sheet without a choice leaves the earlier bank in place.
    if (chosen) setBank(chosen)
  }
  // Relies on the form calling it only when `isComplete` holds, since `bank!` would otherwise pass
  // undefined to the service.
  async function submit() {
    const success = await submission.submit(() =>
      bindCard(loginManager, () => walletService.bindBankCard(bank!, cardNumber, verifyCode)),
    )
    // Without a success the page stays open, with everything the user has entered.
    if (!success) return
    // The message that comes with the success goes before the app's own text, which is used only
    // if there is none.
    prompt.show(success.message ?? texts.bound)
    close()
  }
  return (
    <AccountPage title={texts.meBindBankCardTitle}>
      <h2 className={forms.title}>{texts.meBindBankCardSubTitle}</h2>
      <AccountForm
        form={submission}
        isComplete={Boolean(bank && cardNumber && verifyCode)}
        onSubmit={() => void submit()}
        footer={<p className={forms.tips}>{texts.meBindBankCardTips}</p>}
      >
        <FieldLine label={texts.meBindBankCardBankName}>
          <button type="button" className={styles.bank} onClick={() => void chooseBank()}>
            {bank ? bank.name : <span>{texts.meSelect}</span>}
            <ChevronRight size={16} />
          </button>
        </FieldLine>
        <FieldLine label={texts.meBindBankCardBankAccount}>
          <FieldInput
            autoComplete="off"
            hint={texts.meInput}
            onChange={({ target }) => setCardNumber(withoutBlanks(target.value))}
          />
        </FieldLine>
        <FieldLine label={texts.phone}>{currentUser?.handset ?? ''}</FieldLine>
        <FieldLine label={texts.meIdentifyVerificationMessageCode}>
          <MessageCodeField
            showIcon={false}
            onChanged={setVerifyCode}
            maySend
            countDown={countDown}
            send={() => walletService.sendBindBankCode()}
            form={submission}
          />
        </FieldLine>
      </AccountForm>
    </AccountPage>
  )
}
