import { userRoute } from '#/account/view/user_route.tsx'
import { CommunityMain, CommunityPublishTopic, CommunityTopicEdit } from '#/forum/routes.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  CommunityTopicDetail,
  MatchDetailsTopic,
  MyPublishTopic,
  PersonalHomePage,
  PlateDetail,
} from '#/pages/forum.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

const ForumMainPage = lazyScreen(() =>
  import('#/forum/main/forum_main_page.tsx').then((file) => file.ForumMainPage),
)
const PlateDetailPage = lazyScreen(() =>
  import('#/forum/plate_detail/plate_detail_page.tsx').then((file) => file.PlateDetailPage),
)
const PersonalHomePagePage = lazyScreen(() =>
  import('#/forum/personal_homepage/personal_home_page_page.tsx').then((file) => file.PersonalHomePagePage),
)
const TopicDetailPage = lazyScreen(() =>
  import('#/forum/topic_detail/topic_detail_page.tsx').then((file) => file.TopicDetailPage),
)
const PublishTopicPage = lazyScreen(() =>
  import('#/forum/publish/publish_topic_page.tsx').then((file) => file.PublishTopicPage),
)
const TopicEditPage = lazyScreen(() =>
  import('#/forum/publish/topic_edit_page.tsx').then((file) => file.TopicEditPage),
)
const MyPublishTopicView = lazyScreen(() =>
  import('#/forum/topic_list/my_publish_topic_view.tsx').then((file) => file.MyPublishTopicView),
)
const MatchDetailsTopicWidget = lazyScreen(() =>
  import('#/forum/topic_list/match_details_topic_widget.tsx').then((file) => file.MatchDetailsTopicWidget),
)

export const forumRouter: RouteTable = {
  ...route(CommunityMain, ForumMainPage),
  ...route(PlateDetail, PlateDetailPage),
  ...route(PersonalHomePage, PersonalHomePagePage),
  ...route(CommunityTopicDetail, TopicDetailPage),
  ...userRoute(CommunityPublishTopic, PublishTopicPage),
  ...userRoute(CommunityTopicEdit, TopicEditPage),
  ...partRoute(MyPublishTopic, MyPublishTopicView),
  ...partRoute(MatchDetailsTopic, MatchDetailsTopicWidget),
}
