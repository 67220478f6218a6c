import { ForUsers } from '#/account/view/for_users.tsx'
import { MyPublishWidget } from '#/forum/topic_list/my_publish_widget.tsx'

/** The user's own topics, as a part of the page with everything they have published. */
export const MyPublishTopicView = () => (
  <ForUsers>
    <MyPublishWidget />
  </ForUsers>
)
