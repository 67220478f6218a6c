/*
 * Draws the card of the room's host, with a button to follow and one to close. A tap elsewhere on
 * the card opens a page. The follow request goes through the bloc, and nothing is kept here about
 * its result: the button is given isFollowedUser from the room, which the parent passes in anew.
 */
import { X } from 'lucide-react'
import { useState } from 'react'
import { FollowButton } from '#/account/view/follow_button.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { MatchChatBloc } from '#/match_detail/chat/match_chat_bloc.ts'
import type { ChatRoomModel } from '#/match_detail/chat/match_chat_config_model.ts'
import { RoomPicture } from '#/match_detail/chat/view/room_picture.tsx'
import { matchChatTexts } from '#/match_detail/intl/match_chat_texts.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import styles from './room_info.module.css'

/** Tells who hosts the room. Once the user closes it, it stays away until they enter the room again. */
export function RoomInfo({ bloc, room }: { bloc: MatchChatBloc; room: ChatRoomModel }) {
  const texts = useTexts(matchChatTexts)
  const { viewClose } = useTexts(viewTexts)
  const router = useRouter()
  // Lives as long as this component, so a new room object from the parent doesn't bring the card
  // back.
  const [isClosed, setIsClosed] = useState(false)
  // Has to stay below the hooks, because React needs the same hooks on each draw.
  if (isClosed) return null

  const { name, icon, route, tagId, isFollowedUser } = room
  // A route wins over the tagId: with a route and tagId 812 the route is opened, with 812 alone
  // the host's page. With neither, a tap does nothing.
  function open() {
    if (route) void PageRouterHelper.navigatePath(route)
    else if (tagId !== undefined)
      void router.navigate(new ProspectAuthorHome({ authorTagId: tagId, isFromChatRoom: true }))
  }
  return (
    <div className={styles.card} onClick={open}>
      <RoomPicture icon={icon} />
      <span className={styles.name}>{name}</span>
      {tagId !== undefined && (
        <FollowButton
          userId={tagId}
          kind={FollowedUserType.prospect}
          isFollowed={isFollowedUser}
          request={(isFollowed) => bloc.followCreator(tagId, isFollowed)}
          titles={{
            follow: texts.maDeChatRoomWindowFollowButton,
            followed: texts.maDeChatRoomWindowFollowedButton,
          }}
          isFilled
        />
      )}
      <button
        type="button"
        className={styles.close}
        aria-label={viewClose}
        onClick={(event) => {
          // Otherwise the click would go on to the card and open a page while closing it.
          event.stopPropagation()
          setIsClosed(true)
        }}
      >
        <X size={12} />
      </button>
    </div>
  )
}
