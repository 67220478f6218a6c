import { ForUsers } from '#/account/view/for_users.tsx'
import { MyPublishWidget } from '#/forum/topic_list/my_publish_widget.tsx'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/** The user's own topics: among all that he has published, or on a page of their own. */
export function MyPublishTopicView() {
  const topics = (
    <ForUsers>
      <MyPublishWidget />
    </ForUsers>
  )
  return useIsEmbedded() ? topics : <PageFrame>{topics}</PageFrame>
}
