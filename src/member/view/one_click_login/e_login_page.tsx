/*
 * Offers a login with the number that the phone's carrier reports. An ELoginBloc does the work and
 * publishes the number, the carrier's privacy terms, its busy state and its failures, which the
 * page draws or shows as prompts. The page itself keeps only whether the user has agreed, and
 * without that a tap on the login button brings a hint instead of a login.
 */
import { useEffect, useState } from 'react'
import { useLeaveAfterLogin } from '#/account/hook/use_leave_after_login.ts'
import { accountTexts } from '#/account/intl/account_texts.ts'
import { ELoginBloc, ELoginFailure } from '#/account/one_click_login/e_login_bloc.ts'
import { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { Agreement, AgreementLink } from '#/account/view/agreement.tsx'
import { OtherLogins } from '#/account/view/other_logins.tsx'
import { SubmitButton } from '#/account/view/submit_button.tsx'
import { OpenUrl } from '#/core/config/open_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import buttons from '#/ui/theme/button.module.css'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './e_login_page.module.css'

interface Props {
  returnUrl?: string
  /** Called when the user wants to log in with another number. */
  onAccountLogin: () => void
}

/**
 * Leads from the operator of the pre-login result to the key of a text, not to the text itself, so
 * the name is looked up in the current language at each render.
 */
const carriers: Readonly<Record<string, 'eloginCarrierCm' | 'eloginCarrierCt' | 'eloginCarrierCu'>> = {
  cm: 'eloginCarrierCm',
  ct: 'eloginCarrierCt',
  cu: 'eloginCarrierCu',
}

/** The login with the phone's own number, which takes one tap. */
export function ELoginPage({ returnUrl, onAccountLogin }: Props) {
  useLeaveAfterLogin(returnUrl)
  const texts = useTexts(accountTexts)
  const { show } = usePrompt()
  // The bloc is given showLoadingUntil from outside, so the loading prompt it uses is chosen here.
  const bloc = useBloc(
    (it) =>
      new ELoginBloc(it.getRequired(IThirdPartyRemoteService), it.getRequired(ILogger), showLoadingUntil),
  )
  const card = useSubject(bloc.preLoginResult)
  // May be missing. The agreement is then drawn without the carrier's link, while the other two
  // links stay.
  const privacy = useSubject(bloc.privacyModel)
  // Also handed to OtherLogins, so one tick serves every way to log in on this page.
  const [isAgreed, setIsAgreed] = useState(false)
  // Before the number is known the key is '', which is not in the table. Like an operator other
  // than the three, it gives undefined, and the line of the carrier stays empty.
  const carrier = carriers[card?.operator ?? '']

  // Only a missing number has a message of its own. Every other failure shares the general one.
  useListen(bloc.failures, (failure) =>
    show(failure === ELoginFailure.number ? texts.eloginNoNumber : texts.eloginFailure),
  )
  // What start returns goes to React as the cleanup of this effect, so it must be a function or
  // nothing. Effects run in the order of their hooks, so keep this below useListen, or an early
  // failure might find nobody listening.
  useEffect(() => bloc.start(), [bloc])

  return (
    <AccountPage>
      <div className={styles.card}>
        <img src="/icon.svg" alt="" width={66} height={66} />
        <p className={styles.number}>{card?.number}</p>
        <p className={styles.carrier}>{carrier && texts[carrier]}</p>
      </div>
      <SubmitButton
        isBusy={useSubject(bloc.isAsking)}
        onClick={() => (isAgreed ? bloc.login() : show(texts.eloginCheckedPrivacy))}
      >
        {texts.eloginSubmit}
      </SubmitButton>
      <button type="button" className={`${buttons.text} ${styles.other}`} onClick={onAccountLogin}>
        {texts.accountLogin}
      </button>
      <Agreement isAgreed={isAgreed} onChanged={setIsAgreed}>
        {texts.eloginPrivacyStart}
        {privacy?.privacyName && (
          <AgreementLink url={privacy.privacyUrl}>{privacy.privacyName}</AgreementLink>
        )}
        {texts.eloginPrivacyAnd}
        <AgreementLink url={OpenUrl.registrationProtocolPath()}>{texts.eloginRegisterPrivacy}</AgreementLink>
        、
        <AgreementLink url={OpenUrl.informationProtectionGuidelinesPath()}>
          {texts.eloginInfoPrivacy}
        </AgreementLink>
        {texts.eloginPrivacyEnd}
      </Agreement>
      <OtherLogins title={texts.otherLoginTitle} isAgreed={isAgreed} />
    </AccountPage>
  )
}
