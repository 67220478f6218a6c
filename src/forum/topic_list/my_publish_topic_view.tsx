import { ForUsers } from '#/account/view/for_users.tsx'
import { MyPublishWidget } from '#/forum/topic_list/my_publish_widget.tsx'

/** The user's own topics, among all that he has published. */
export const MyPublishTopicView = () => (
  <ForUsers>
    <MyPublishWidget />
  </ForUsers>
)
