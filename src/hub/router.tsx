import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { HubNewsDetail } from '#/hub/routes.ts'
import { BallHubMain } from '#/pages/hub.ts'

const BallHubMainPage = lazyScreen(() =>
  import('#/hub/main/ball_hub_main_page.tsx').then((file) => file.BallHubMainPage),
)
const NewsDetailPage = lazyScreen(() =>
  import('#/hub/news/news_detail_page.tsx').then((file) => file.NewsDetailPage),
)

export const hubRouter: RouteTable = {
  ...route(BallHubMain, () => <BallHubMainPage />),
  ...route(HubNewsDetail, (page) => <NewsDetailPage newsId={page.newsId} />),
}
