import { ForUsers } from '#/account/view/for_users.tsx'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import { MyPublishArticleWidget } from '#/prospect/my_publish/my_publish_article_widget.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/** The user's own articles: among all that he has published, or on a page of their own. */
export function MyPublishArticleView() {
  const articles = (
    <ForUsers>
      <MyPublishArticleWidget />
    </ForUsers>
  )
  return useIsEmbedded() ? articles : <PageFrame>{articles}</PageFrame>
}
