import type { ReactNode } from 'react'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import {
  type PageView,
  type RouterPage,
  type RouterPageType,
  type RouteTable,
  route,
} from '#/framework/vq_router2/router_page.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

const Part = ({ children }: { children: ReactNode }) =>
  useIsEmbedded() ? children : <PageFrame>{children}</PageFrame>

/** The `route` of a part of other pages. If it is opened alone, by its address, it gets a bar with a back button. */
export const partRoute = <P extends RouterPage>(type: RouterPageType<P>, View: PageView<P>): RouteTable =>
  route(type, View, { Frame: Part })
