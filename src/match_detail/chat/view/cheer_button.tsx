import { useRef } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchChatBloc } from '#/match_detail/chat/match_chat_bloc.ts'
import { CheerMark, CheerPicture } from '#/match_detail/chat/view/cheer_picture.tsx'
import { matchChatTexts } from '#/match_detail/intl/match_chat_texts.ts'
import { BounceButton } from '#/ui/view_kit/button/bounce_button.tsx'
import { showReactionBubble } from '#/ui/view_kit/popup/reaction_bubble_overlay.tsx'
import styles from './cheer_button.module.css'

/** The shortest time between two pictures from other users. After a goal hundreds of them cheer. */
const pauseMs = 250

/** The button to cheer with a picture that everybody in the room sees. It counts the user's cheers in a row. */
export function CheerButton({ bloc }: { bloc: MatchChatBloc }) {
  const texts = useTexts(matchChatTexts)
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const place = useRef<HTMLDivElement>(null)
  const lastShown = useRef(0)

  useListen(bloc.cheerReceived, (id) => {
    const now = performance.now()
    if (now - lastShown.current < pauseMs || !isInSight(place.current!)) return
    lastShown.current = now
    showReactionBubble(<CheerPicture id={id} />, place.current!)
  })
  function cheer(button: Element) {
    const id = bloc.sendCheer()
    if (id !== undefined) showReactionBubble(<CheerPicture id={id} />, button)
  }
  return (
    <div ref={place} className={styles.place}>
      <BounceButton
        label={texts.maDeChatRoomCheer}
        onTap={(button) => (isLogged ? cheer(button) : void checkAndLogin())}
      >
        <CheerMark />
      </BounceButton>
      <TapCount bloc={bloc} />
    </div>
  )
}

/**
 * Whether the button is visible. The pictures fly above all pages, so none may come from a button that is covered or in
 * another tab.
 */
function isInSight(place: Element): boolean {
  const { x, y, width, height } = place.getBoundingClientRect()
  return !document.hidden && place.contains(document.elementFromPoint(x + width / 2, y + height / 2))
}

function TapCount({ bloc }: { bloc: MatchChatBloc }) {
  const count = useSubject(bloc.cheerCounter.countController)
  return count > 0 && <span className={styles.count}>x{count < 1000 ? count : '999+'}</span>
}
