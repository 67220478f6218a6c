import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { DynamicExt } from '#/framework/vq/value_ext.ts'
import type { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { useIdentityCheck } from '#/post/hook/use_identity_check.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import type { CommentOptions } from '#/post/view/show_comments.tsx'
import buttons from '#/ui/theme/button.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { useTellOutcome } from '#/ui/view_kit/prompt/use_tell_outcome.ts'
import { useGrowingField } from '#/ui/view_kit/text/use_growing_field.ts'
import styles from './comment_input.module.css'

interface Props extends CommentOptions {
  comments: PostCommentBloc
  /** Called after the comment was sent, and also if that failed. */
  onSent: () => void
}

/** The field for a new comment, with the button that sends it. */
export function CommentInput({ comments, isClosed = false, closeReason, onSent }: Props) {
  const texts = useTexts(postTexts)
  const { isLogged, currentUser, checkAndLogin } = useUserLoginStatus()
  const checkIdentity = useIdentityCheck()
  const tellOutcome = useTellOutcome()
  const { show } = usePrompt()
  const field = useGrowingField()
  const isBlank = DynamicExt.isNullOrBlank(useSubject(comments.text))
  const isPublishing = useSubject(comments.isPublishing)

  useListen(comments.text, (text) => {
    if (text === '' && field.current!.value !== '') field.current!.value = ''
  })

  async function send() {
    // A Chinese keyboard hands over its last word only when the field loses the focus.
    comments.text.next(field.current!.value)
    if (isClosed || DynamicExt.isNullOrBlank(comments.text.value)) return
    if (!isLogged) return void checkAndLogin()
    if (!currentUser!.isBindIdNumber) return void checkIdentity()
    const result = await comments.publish()
    if (!result) return
    tellOutcome(result)
    onSent()
  }
  return (
    <div className={styles.input}>
      {/* The field is uncontrolled, because React would reset a controlled one while the keyboard is still composing a
          word. */}
      <textarea
        ref={field}
        className={styles.field}
        rows={1}
        defaultValue={comments.text.value}
        placeholder={texts.textFieldHint}
        aria-label={texts.textFieldHint}
        // Not disabled: that would close the keyboard.
        readOnly={isClosed || isPublishing}
        onChange={({ target }) => comments.text.next(target.value)}
        onClick={() => isClosed && show(closeReason)}
      />
      <button
        type="button"
        className={`${buttons.filled} ${styles.send}`}
        // Not disabled: a tap on a disabled button would leave the focus in the field.
        aria-disabled={isClosed || isBlank}
        aria-busy={isPublishing}
        onClick={() => void send()}
      >
        {isPublishing ? <Spinner size={16} /> : texts.sendButton}
      </button>
    </div>
  )
}
