import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { formTexts } from '#/account/intl/form_texts.ts'
import { CodeBoxes } from '#/account/view/field/code_boxes.tsx'
import { SendCodeButton } from '#/account/view/field/send_code_button.tsx'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import type { LoginBloc } from '#/member/bloc/login_bloc.ts'
import { isMessageCodeEnabled } from '#/member/bloc/phone_bloc.ts'
import { useShowLoginSuccess } from '#/member/hook/use_show_login_success.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { ImageCodeField } from '#/member/view/field/image_code_field.tsx'
import surfaces from '#/ui/theme/surface.module.css'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import styles from './message_code_dialog.module.css'

/** Asks for an SMS code, if the server wants one besides the password. */
export function askForMessageCode(bloc: LoginBloc): void {
  const firstCode = sendFirstCode(bloc)
  router.showLayer(() => <MessageCodeDialog bloc={bloc} firstCode={firstCode} />)
}

/**
 * Sends the first code without a picture: the right password may be enough. If the server refuses that, and for every
 * further code, the user has to read a picture.
 */
async function sendFirstCode(bloc: LoginBloc): Promise<Result> {
  const result = await bloc.sendMessageCode()
  if (result instanceof Success) bloc.countDown.start()
  if (!(bloc.imageCode.contentProgress.value instanceof InProgress)) bloc.getImageCode()
  return result
}

function MessageCodeDialog({ bloc, firstCode }: { bloc: LoginBloc; firstCode: Promise<Result> }) {
  const texts = useTexts(loginTexts)
  const close = useClose()
  const showLoginSuccess = useShowLoginSuccess()
  const codeInput = useRef<HTMLInputElement>(null)
  const [code, setCode] = useState('')
  const [error, setError] = useState<string>()
  const showFailure = (failure: Failure) => setError(FailureExt.getMessage(failure) ?? texts.meLoginError)

  const tellIfLost = useEffectEvent((result: Result) => {
    // A refusal only means that the user has to read a picture, which is shown by now.
    if (result instanceof Failure && result.error) showFailure(result)
  })
  useEffect(() => {
    void firstCode.then((result) => tellIfLost(result))
  }, [firstCode])

  const send = () => {
    setError(undefined)
    return bloc.sendMessageCode()
  }
  const logIn = async () => {
    let isGivenUp = false
    const result = await showLoadingUntil(bloc.smsLogin(), () => {
      isGivenUp = true
      bloc.giveUpLogin()
    })
    // A success counts first: the login page closes as soon as the user is logged in, and the loading layer with it.
    if (result instanceof Success) {
      close()
      showLoginSuccess()
      return
    }
    setCode('')
    if (!isGivenUp) showFailure(result)
  }
  const type = (text: string) => {
    setCode(text)
    setError(undefined)
    bloc.change({ messageCode: text })
    if (text.length === 6) void logIn()
  }
  return (
    <div className={`${surfaces.dialog} ${styles.dialog}`} role="dialog" aria-modal>
      <h2 className={surfaces.dialogTitle}>{texts.meLoginInputMessageCodeTItle}</h2>
      <ImageCodeField bloc={bloc} />
      <CodeBoxes
        ref={codeInput}
        length={6}
        value={code}
        label={useTexts(formTexts).meModifyPhoneMessageCode}
        onChanged={type}
      />
      {error && (
        <p role="alert" className={styles.error}>
          {error}
        </p>
      )}
      <SendCodeButton
        maySend={isMessageCodeEnabled(useSubject(bloc.form))}
        countDown={bloc.countDown}
        send={send}
        form={{ showFailure, clearError: () => setError(undefined) }}
        countDownText={texts.meLoginInputMessageCodeCountDownTips}
        onSent={() => codeInput.current?.focus()}
      />
    </div>
  )
}
