/*
 * Offers the logins that need no phone number. `useOtherLogins` works out which kinds are
 * available, and `LoginRow` turns these into buttons, either inside the titled section or wherever
 * else it is placed. The table `socialLogins` drives the type of the kinds, the check for support
 * and the buttons, while the visitor login stands apart because it first asks for a confirmation.
 */
import { UserRound } from 'lucide-react'
import { useState } from 'react'
import { QQLoginBloc } from '#/account/bloc/qq_login_bloc.ts'
import type { SocialLoginBloc } from '#/account/bloc/social_login_bloc.ts'
import { WechatLoginBloc } from '#/account/bloc/wechat_login_bloc.ts'
import { WeiboLoginBloc } from '#/account/bloc/weibo_login_bloc.ts'
import { useUnmountSignal } from '#/account/hook/use_unmount_signal.ts'
import { accountTexts } from '#/account/intl/account_texts.ts'
import { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { visitorLogin } from '#/account/service/visitor_login.ts'
import { LoginEntry } from '#/account/view/login_entry.tsx'
import { qqMark, wechatMark, weiboMark } from '#/account/view/social_icons.tsx'
import { IDeviceService } from '#/core/contract/device_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { isSupported } from '#/platform/port.ts'
import { qq, weChat, weibo } from '#/platform/social_apps.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './other_logins.module.css'

/**
 * Comes to `'visitor' | 'wechat' | 'qq' | 'weibo'`. A new row in the table widens it, and
 * `LoginEntry` must then accept the new kind as well.
 */
export type OtherLoginKind = 'visitor' | (typeof socialLogins)[number]['kind']

/** The ways to log in without a phone number that the servers and the phone allow now. */
export function useOtherLogins(): readonly OtherLoginKind[] {
  const { isOpenVisitorLoginButton } = useOpenControl()
  const offered = socialLogins.filter(({ app }) => isSupported(app)).map(({ kind }) => kind)
  // With the switch on and `qq` as the sole supported app, this is `['visitor', 'qq']`.
  return isOpenVisitorLoginButton ? ['visitor', ...offered] : offered
}

interface Props {
  title: string
  /** Whether the user has agreed to the terms on the page. */
  isAgreed: boolean
}

/** All ways to log in without a phone number. They stand at the foot of every login page. */
export function OtherLogins({ title, isAgreed }: Props) {
  const kinds = useOtherLogins()
  if (kinds.length === 0) return null
  return (
    <section className={styles.logins}>
      <h2 className={styles.title}>{title}</h2>
      <LoginRow kinds={kinds} isAgreed={isAgreed} />
    </section>
  )
}

/** A button for each of these logins. */
export function LoginRow({ kinds, isAgreed }: { kinds: readonly OtherLoginKind[]; isAgreed: boolean }) {
  return (
    <div className={styles.row}>
      {kinds.includes('visitor') && <VisitorLogin isAgreed={isAgreed} />}
      {socialLogins
        .filter(({ kind }) => kinds.includes(kind))
        .map((login) => (
          <SocialLogin key={login.kind} {...login} isAgreed={isAgreed} />
        ))}
    </div>
  )
}

/**
 * The order of the rows is the order of the buttons, whatever order `kinds` has. `title` is a key
 * of `accountTexts`, not a text. `as const` keeps the kinds and keys as literal types, on which
 * `OtherLoginKind` and `texts[title]` depend.
 */
const socialLogins = [
  { kind: 'wechat', app: weChat, title: 'wechatLoginTitle', icon: wechatMark, Bloc: WechatLoginBloc },
  { kind: 'qq', app: qq, title: 'qqLoginTitle', icon: qqMark, Bloc: QQLoginBloc },
  { kind: 'weibo', app: weibo, title: 'weiboLoginTitle', icon: weiboMark, Bloc: WeiboLoginBloc },
] as const

function SocialLogin({
  kind,
  title,
  icon,
  Bloc,
  isAgreed,
}: (typeof socialLogins)[number] & { isAgreed: boolean }) {
  const texts = useTexts(accountTexts)
  const prompt = usePrompt()
  // The class comes from the row. As `LoginRow` uses the kind as `key`, a mounted button never
  // gets another row's class.
  const bloc = useBloc<SocialLoginBloc>((it) => new Bloc(it.getRequired(IThirdPartyRemoteService)))
  const logIn = async () =>
    prompt.showResultMessage(await bloc.doLogin(), { failureMessage: texts.visitorLoginFailure })
  return (
    <LoginEntry
      kind={kind}
      title={texts[title]}
      icon={icon}
      isAgreed={isAgreed}
      isBusy={useSubject(bloc.isLoggingIn)}
      onTap={logIn}
    />
  )
}

function VisitorLogin({ isAgreed }: { isAgreed: boolean }) {
  const texts = useTexts(accountTexts)
  const prompt = usePrompt()
  const remote = useService(IThirdPartyRemoteService)
  const deviceService = useService(IDeviceService)
  const wanted = useUnmountSignal()
  const [isBusy, setIsBusy] = useState(false)
  const logIn = async () => {
    // Set before the dialog opens: the entry is disabled while busy, so a second tap can't open a
    // second dialog.
    setIsBusy(true)
    const answer = await ConfirmDialog.simple(texts.visitorLoginTips, { isHasCancel: false })
    // The dialog has no cancel button, but an answer other than `confirm` still ends here without
    // a login.
    if (answer === ConfirmDialogResult.confirm) {
      const result = await visitorLogin(remote, deviceService, wanted)
      if (result instanceof Failure) prompt.show(texts.visitorLoginFailure)
    }
    // Reached after a refused dialog too, so that the user can tap again.
    setIsBusy(false)
  }
  return (
    <LoginEntry
      kind="visitor"
      title={texts.visitorLoginTitle}
      icon={<UserRound />}
      isAgreed={isAgreed}
      isBusy={isBusy}
      onTap={logIn}
    />
  )
}
