/*
 * Shows the picture with the code next to the input and hands what is typed to the PhoneBloc. The
 * bloc also owns the loading of the picture; its contentProgress decides what the button shows,
 * when the input is emptied and when a failure is reported.
 */
import { RefreshCw } from 'lucide-react'
import { useEffect, useRef } from 'react'
import styles from '#/account/view/field/field.module.css'
import { FieldInput } from '#/account/view/field/field_input.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { Base64Utils } from '#/framework/vq/value_ext.ts'
import type { PhoneBloc } from '#/member/bloc/phone_bloc.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** The input for a code in a picture that only people can read. A tap on the picture loads another one. */
export function ImageCodeField({ bloc }: { bloc: PhoneBloc }) {
  const texts = useTexts(loginTexts)
  const prompt = usePrompt()
  const input = useRef<HTMLInputElement>(null)
  const progress = useSubject(bloc.imageCode.contentProgress)
  // As a const, this lets TypeScript narrow progress to Complete wherever isLoading is false. The
  // access to progress.result below relies on it.
  const isLoading = !(progress instanceof Complete)
  // A failure is reported from the listener and not while rendering, since the component may
  // render repeatedly with the same failure.
  useListen(bloc.imageCode.contentProgress, (it) => {
    if (it instanceof Complete && it.result instanceof Failure) prompt.showMessage(it.result)
  })
  useEffect(() => {
    // What was typed belongs to the old picture. The input has no value prop, so it is emptied
    // through the ref, which is set before effects run.
    if (isLoading) input.current!.value = ''
  }, [isLoading])
  // After a failure the button shows the refresh icon, and the same tap tries again.
  return (
    <div className={styles.field}>
      <FieldInput
        ref={input}
        autoComplete="off"
        autoCapitalize="characters"
        spellCheck={false}
        hint={texts.meImageCodeHint}
        onChange={(event) => bloc.change({ imageCode: event.target.value })}
      />
      <button
        type="button"
        className={styles.picture}
        aria-label={texts.changePicture}
        onClick={() => bloc.getImageCode()}
      >
        {isLoading ? (
          <Spinner />
        ) : progress.result instanceof Success ? (
          <img src={`data:image/png;base64,${Base64Utils.encodeBytes(progress.result.data)}`} alt="" />
        ) : (
          <RefreshCw size={20} />
        )}
      </button>
    </div>
  )
}
