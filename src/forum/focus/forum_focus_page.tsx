import { ForUsers } from '#/account/view/for_users.tsx'
import { ForumFocusWidget } from '#/forum/focus/forum_focus_widget.tsx'

/** The tab 关注 of the forum. */
export const ForumFocusPage = () => (
  <ForUsers>
    <ForumFocusWidget />
  </ForUsers>
)
