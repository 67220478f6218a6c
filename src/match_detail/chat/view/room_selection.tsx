import { useSubject } from '#/framework/vq/use_subject.ts'
import { useBackHandler, useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { RoomListWidget } from '#/match_detail/chat/view/room_list_widget.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'
import styles from './room_selection.module.css'

/** The match's list of rooms, which opens over the top of the present room. */
export function RoomSelection() {
  const { bloc } = useMatchPage()
  const config = useSubject(bloc.matchChatConfig)
  const selectedId = useSubject(bloc.selectedChatRoomId)
  const isShown = useSubject(bloc.isChatRoomListShow) ?? false
  const close = () => bloc.setIsChatRoomListShow(false)
  // Only a list that the user opened takes "back" for itself. If it opened by itself, "back" leaves the page.
  useBackHandler(useIsPageVisible() && isShown && !bloc.isChatRoomListPassing, close)
  if (!config) return null
  return (
    <div className={styles.selection} data-shown={isShown || undefined} inert={!isShown}>
      <div className={styles.inside}>
        <RoomListWidget
          rooms={config.rooms}
          selectedId={selectedId}
          onSelected={(choice) => {
            bloc.setSelectedLiveChat(choice)
            close()
          }}
          onCollapse={close}
        />
      </div>
    </div>
  )
}
