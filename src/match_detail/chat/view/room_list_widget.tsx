/*
 * Draws the chat rooms of a match as a column of buttons, with one more button below that folds
 * the list away. It keeps no state: the rooms and the chosen id come in as props, and a press only
 * reports the room's id and tag. The pressed look therefore moves once the parent passes a new
 * selectedId. In RoomSelection, a press both hands the choice to the bloc and closes the list.
 */
import { ChevronUp, Flame } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ChatRoomModel } from '#/match_detail/chat/match_chat_config_model.ts'
import { RoomPicture } from '#/match_detail/chat/view/room_picture.tsx'
import type { LiveChatChoice } from '#/match_detail/header/i_match_detail_header_bloc.ts'
import { matchChatTexts } from '#/match_detail/intl/match_chat_texts.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './room_list_widget.module.css'

interface Props {
  /**
   * Drawn in the order given. The ids serve as React keys, so they must differ. An empty array
   * leaves just the collapse button.
   */
  rooms: readonly ChatRoomModel[]
  /**
   * If undefined, or the id of a room that isn't in the list, no button is pressed.
   */
  selectedId: string | undefined
  /** Called with the room and the live video of its host. */
  onSelected: (choice: LiveChatChoice) => void
  onCollapse: () => void
}

/** All chat rooms of a match. The user chooses one. */
export function RoomListWidget({ rooms, selectedId, onSelected, onCollapse }: Props) {
  const { maDeChatRoomListCollapsed } = useTexts(matchChatTexts)
  // A hotCount of 0 is still drawn, as the test is against undefined; 999 stays as it is and 1000
  // becomes "999+".
  return (
    <div className={styles.list}>
      <div className={styles.rooms}>
        {rooms.map(({ id, tag, name, icon, warRecord, hotCount }) => (
          <button
            key={id}
            type="button"
            className={styles.room}
            aria-pressed={id === selectedId}
            onClick={() => onSelected({ roomId: id, tag })}
          >
            <RoomPicture icon={icon} />
            <FittingText className={styles.name} isYielding>
              {name}
            </FittingText>
            {warRecord && <span className={styles.record}>{warRecord}</span>}
            {hotCount !== undefined && (
              <span className={styles.hot}>
                <Flame size={10} fill="currentcolor" />
                {hotCount < 1000 ? hotCount : '999+'}
              </span>
            )}
          </button>
        ))}
      </div>
      <button type="button" className={styles.collapse} onClick={onCollapse}>
        <Ornament />
        {maDeChatRoomListCollapsed}
        <ChevronUp size={14} />
        <Ornament />
      </button>
    </div>
  )
}

/** An ornament beside the title. It fades out to the left, and the second one is mirrored. */
const Ornament = () => (
  <svg className={styles.ornament} width="48" height="8" viewBox="0 0 48 8" aria-hidden="true">
    <path d="M0 4h30" stroke="currentcolor" strokeOpacity=".35" />
    <path d="m34 1 3 3-3 3M39 1l3 3-3 3" fill="none" stroke="currentcolor" strokeLinecap="round" />
  </svg>
)
