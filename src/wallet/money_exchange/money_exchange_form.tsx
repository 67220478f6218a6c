/*
 * Takes an amount and a message code and has the payment service exchange coins for money. The
 * user's `hasCard` and the loaded card together decide `isBound`, on which the rest depends:
 * whether the card or a button for binding one is shown, whether a code is requested and whether
 * the form can be complete. The outcome of the payment then either closes the page, leaves it as
 * it is or loads the card again.
 */
import { useState } from 'react'
import { CountDown } from '#/account/bloc/count_down.ts'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import fields from '#/account/view/field/field.module.css'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import forms from '#/account/view/form/account_form.module.css'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useClose, useRouter } from '#/framework/vq_router2/use_router.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { Feedback } from '#/pages/member.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import { BankLogo } from '#/wallet/bank_card/bank_logo.tsx'
import { moneyExchangeTexts } from '#/wallet/intl/money_exchange_texts.ts'
import { toSubmitDepositResult } from '#/wallet/money_exchange/submit_deposit_result.ts'
import { BindBankCard } from '#/wallet/routes.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './money_exchange_form.module.css'

export function MoneyExchangeForm({ hasCard }: { hasCard: boolean }) {
  const texts = useTexts(moneyExchangeTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const router = useRouter()
  const close = useClose()
  const walletService = useService(IWalletService)
  const paymentService = useService(IPaymentService)
  // Without a card the `ContentView` for this bloc isn't rendered and no request goes out, which
  // the tests check.
  const bindInfo = useBloc(() => new ContentBloc(() => walletService.getBindInfo()))
  const countDown = useBloc(() => new CountDown())
  const form = useFormSubmission()
  // Holds digits only, as text, because the input drops everything else: "1a20" becomes "120".
  // Empty means that nothing has been entered, and the form is then incomplete.
  const [amount, setAmount] = useState('')
  const [verifyCode, setVerifyCode] = useState('')
  const card = useSubject(bindInfo.content)
  // A card that is still loading or failed to load is undefined and counts as bound, so a network
  // error doesn't ask the user to bind a card again. Only a loaded card with `isBind` false
  // overrules `hasCard`.
  const isBound = hasCard && card?.isBind !== false
  const bindCard = () => void router.navigate(new BindBankCard())
  // Loads again only if a card was loaded before. After a failed first load the user retries in
  // the `ContentView`, and without a card there is nothing to renew.
  const renew = () => {
    if (card) void bindInfo.load()
  }
  // The user may come back from the page for binding a card, and the card shown may then be out of
  // date.
  useOnReturn(renew)

  async function submit() {
    const outcome = await paymentService.pay({
      what: 'exchange',
      which: () => `${texts.meMoneyExchangeTitle(unit)} ${Number(amount)}`,
      price: () => Number(amount),
      send: () => walletService.submitMoneyExchange(amount, verifyCode),
      read: toSubmitDepositResult,
      successMessage: () => texts.submitted,
    })
    // The form closes before the binding page opens, so going back from there doesn't lead to a
    // form that has already been paid. `data` can be absent even when paid, and then no photo is
    // asked for.
    if (outcome.kind === 'paid') {
      close()
      if (outcome.data?.needPhoto) bindCard()
    } else if (outcome.kind !== 'stopped') renew()
  }
  return (
    <AccountForm
      form={form}
      isComplete={isBound && card !== undefined && amount !== '' && verifyCode !== ''}
      onSubmit={() => void submit()}
      price={amount}
      submitText={isBound ? undefined : texts.meMoneyExchangeNoBindInfoTips}
      footer={<Tips />}
    >
      {isBound ? (
        <ContentView bloc={bindInfo} isFixed layoutHeight={56}>
          {({ bank, bankCode, bankNumber }) => (
            <p className={styles.card}>
              <BankLogo code={bankCode} name={bank} />
              {`${bank}(${bankNumber})`}
            </p>
          )}
        </ContentView>
      ) : (
        <button type="button" className={styles.card} onClick={bindCard}>
          {texts.meMoneyExchangeBindInfo}
        </button>
      )}
      <h2 className={styles.title}>{texts.meMoneyExchangeAmount}</h2>
      <div className={fields.field}>
        <span className={styles.currency}>￥</span>
        <FieldInput
          inputMode="numeric"
          autoComplete="off"
          hint={texts.meMoneyExchangeAmountHint}
          value={amount}
          onChange={({ target }) => setAmount(target.value.replace(/\D/g, ''))}
        />
      </div>
      <h2 className={styles.title}>{texts.meMoneyExchangePhoneVerify}</h2>
      <MessageCodeField
        showIcon={false}
        hint={texts.meIdentifyVerificationMessageCodeHint}
        onChanged={setVerifyCode}
        maySend
        countDown={countDown}
        send={async () => {
          // Without a card no code is requested. The user is led to binding one, and the `Failure`
          // tells the field that nothing was sent.
          if (isBound) return walletService.sendMoneyExchangeCode()
          bindCard()
          return new Failure()
        }}
        form={form}
      />
    </AccountForm>
  )
}

/**
 * The hint comes in three texts so that the middle one can be a link to the feedback page.
 */
function Tips() {
  const texts = useTexts(moneyExchangeTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  return (
    <p className={forms.tips}>
      {texts.meExchangeTips1}
      <PageLink className={styles.link} page={new Feedback()}>
        {texts.meExchangeTips2}
      </PageLink>
      {texts.meExchangeTips3(unit)}
    </p>
  )
}
