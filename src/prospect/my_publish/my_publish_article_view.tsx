import { ForUsers } from '#/account/view/for_users.tsx'
import { MyPublishArticleWidget } from '#/prospect/my_publish/my_publish_article_widget.tsx'

/** The user's own articles, as a part of the page with everything they have published. */
export const MyPublishArticleView = () => (
  <ForUsers>
    <MyPublishArticleWidget />
  </ForUsers>
)
