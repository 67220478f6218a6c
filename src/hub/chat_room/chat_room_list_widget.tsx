import { ChatRoomCard } from '#/hub/chat_room/chat_room_card.tsx'
import type { ChatRoomModel } from '#/hub/chat_room/chat_room_model.ts'
import type { HubMainBloc } from '#/hub/main/hub_main_bloc.ts'
import { useHubList } from '#/hub/main/use_hub_list.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useIsResting } from '#/ui/view_kit/visibility/use_is_resting.ts'
import styles from './chat_room_list_widget.module.css'

const keyOfRoom = ({ roomId, sportsType, scheduleId }: ChatRoomModel) =>
  [roomId, sportsType, scheduleId].join()

const inPairs = (rooms: readonly ChatRoomModel[]) =>
  Array.from({ length: Math.ceil(rooms.length / 2) }, (_, row) => rooms.slice(2 * row, 2 * row + 2))

/** The chat rooms, two side by side. */
export function ChatRoomListWidget({ hub }: { hub: HubMainBloc }) {
  const [bloc, scroller] = useHubList(hub, keyOfRoom, (service, pageIndex) => service.getChatRooms(pageIndex))
  const isResting = useIsResting()
  return (
    <PagingView ref={scroller} bloc={bloc}>
      {(rooms) => (
        <div className={styles.rooms} data-resting={isResting || undefined}>
          <VirtualList
            items={inPairs(rooms)}
            itemKey={([first]) => keyOfRoom(first!)}
            estimateHeight={() => 160}
            gap={10}
          >
            {(pair) => (
              <div className={styles.pair}>
                {pair.map((room) => (
                  <ChatRoomCard key={keyOfRoom(room)} room={room} />
                ))}
              </div>
            )}
          </VirtualList>
        </div>
      )}
    </PagingView>
  )
}
