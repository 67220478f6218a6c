import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { BallHubMainPage } from '#/hub/main/ball_hub_main_page.tsx'
import { HubNewsDetail } from '#/hub/routes.ts'
import { BallHubMain } from '#/pages/hub.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

const NewsDetailPage = lazyScreen(() =>
  import('#/hub/news/news_detail_page.tsx').then((file) => file.NewsDetailPage),
)

export const hubRouter: RouteTable = {
  // Not lazy: a new phone opens with this page, so its code comes together with the area.
  ...partRoute(BallHubMain, BallHubMainPage),
  ...route(HubNewsDetail, NewsDetailPage),
}
