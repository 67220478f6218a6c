import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { Personalization } from '#/match_detail/routes.ts'

const PersonalizationPage = lazyScreen(() =>
  import('./sections/personalization_page.tsx').then((file) => file.PersonalizationPage),
)

export const matchDetailRouter: RouteTable = {
  ...route(Personalization, ({ name }) => <PersonalizationPage name={name} />),
}
