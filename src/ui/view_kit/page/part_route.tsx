import type { ReactNode } from 'react'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import { type RouterPageType, type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/** The `route` of a part of other pages. Opened alone, by its address, it gets a bar with the way back. */
export const partRoute = <P,>(type: RouterPageType<P>, builder: (page: P) => ReactNode): RouteTable =>
  route(type, (page) => <Part>{builder(page)}</Part>)

const Part = ({ children }: { children: ReactNode }) =>
  useIsEmbedded() ? children : <PageFrame>{children}</PageFrame>
