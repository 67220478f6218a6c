/*
 * Joins one login bloc to the page around it. The page creates the bloc, reads its form through a
 * subscription and passes the same bloc to the login form, so the mode button in the page's action
 * slot and the fields below it work on one state. The consent given in the form also reaches the
 * other logins from here.
 */
import { useLeaveAfterLogin } from '#/account/hook/use_leave_after_login.ts'
import { IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { OtherLogins } from '#/account/view/other_logins.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { LoginBloc } from '#/member/bloc/login_bloc.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { LoginWidget } from '#/member/view/login/login_widget.tsx'
import buttons from '#/ui/theme/button.module.css'

/** The login with a phone number, and with a password or an SMS code. */
export function AccountLoginPage({ returnUrl }: { returnUrl?: string }) {
  useLeaveAfterLogin(returnUrl)
  const texts = useTexts(loginTexts)
  const bloc = useBloc(
    (it) =>
      new LoginBloc(
        it.getRequired(IStorage),
        it.getRequired(IAccountRemoteService),
        it.getRequired(IMemberService),
      ),
  )
  const { isLoginBySms, isAgreePrivacy } = useSubject(bloc.form)
  // The button names the mode it leads to, not the current one. With isLoginBySms true it shows
  // the password text, and a tap sets false.
  const otherMode = (
    <button type="button" className={buttons.text} onClick={() => bloc.setIsLoginBySms(!isLoginBySms)}>
      {isLoginBySms ? texts.meLoginByAccountPwd : texts.meLoginBySms}
    </button>
  )
  return (
    <AccountPage title={texts.meLoginPageTitle} action={otherMode}>
      <LoginWidget bloc={bloc} />
      <OtherLogins title={texts.meOtherLoginTitle} isAgreed={isAgreePrivacy} />
    </AccountPage>
  )
}
