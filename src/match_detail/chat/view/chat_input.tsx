import { SendHorizontal, ShoppingCart } from 'lucide-react'
import { useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { DynamicExt } from '#/framework/vq/value_ext.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import type { MatchChatBloc } from '#/match_detail/chat/match_chat_bloc.ts'
import type { ChatRoomModel } from '#/match_detail/chat/match_chat_config_model.ts'
import { matchChatTexts } from '#/match_detail/intl/match_chat_texts.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { ProspectShoppingCart } from '#/pages/prospect.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import { useGrowingField } from '#/ui/view_kit/text/use_growing_field.ts'
import styles from './chat_input.module.css'

interface Props {
  bloc: MatchChatBloc
  room: ChatRoomModel | undefined
  quickReplies: readonly string[]
  /** Whether the field has the focus. The phone then shows its keyboard. */
  isTyping: boolean
  onTyping: (isTyping: boolean) => void
  onSent: () => void
}

/** The field and the buttons with which the user talks in the room. */
export function ChatInput({ bloc, room, quickReplies, isTyping, onTyping, onSent }: Props) {
  const texts = useTexts(matchChatTexts)
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const { showMessage } = usePrompt()
  const isSending = useSubject(bloc.isSending)
  const { bloc: page } = useMatchPage()
  const [typed, setTyped] = useState(page.unsentText)
  const field = useGrowingField()

  function type(text: string) {
    page.unsentText = text
    setTyped(text)
  }
  useListen(bloc.textArrived, (text) => text === page.unsentText && type(''))

  async function send(text: string): Promise<void> {
    if (!isLogged) return void checkAndLogin()
    const result = await bloc.sendMessage(text)
    if (result instanceof Failure) showMessage(result)
    if (result) onSent()
  }
  return (
    <div className={styles.input}>
      {isTyping && quickReplies.length > 0 && (
        <div className={styles.replies}>
          {quickReplies.map((reply) => (
            <button key={reply} type="button" className={styles.reply} onClick={() => void send(reply)}>
              {reply}
            </button>
          ))}
        </div>
      )}
      <div
        className={styles.row}
        onClick={({ target, currentTarget }) => target === currentTarget && field.current?.blur()}
      >
        <textarea
          ref={field}
          className={styles.field}
          rows={1}
          value={typed}
          placeholder={texts.maDeChatRoomInputHint}
          aria-label={texts.maDeChatRoomInputHint}
          // A disabled field would lose the focus, and the keyboard would close.
          readOnly={isSending}
          onChange={({ target }) => type(target.value)}
          onFocus={() => onTyping(true)}
          onBlur={() => onTyping(false)}
        />
        {isSending ? (
          <span className={styles.button}>
            <Spinner />
          </span>
        ) : (
          <button
            type="button"
            className={styles.button}
            aria-label={texts.maDeChatRoomSend}
            disabled={DynamicExt.isNullOrBlank(typed)}
            onClick={() => void send(typed)}
          >
            <SendHorizontal size={24} />
          </button>
        )}
        <ShopButton room={room} />
      </div>
    </div>
  )
}

/** Opens what the room's host sells. */
function ShopButton({ room }: Pick<Props, 'room'>) {
  const texts = useTexts(matchChatTexts)
  if (!room || room.isOfficial || room.tagId === undefined) return null
  const page = new ProspectShoppingCart({ authorTagId: room.tagId })
  const open = () =>
    showModalPopup(
      () => (
        <div className={styles.shop}>
          <EmbeddedPage page={page} />
        </div>
      ),
      { borderRadius: 16 },
    )
  return (
    <button type="button" className={styles.button} aria-label={texts.maDeChatRoomShop} onClick={open}>
      <ShoppingCart size={22} />
    </button>
  )
}
