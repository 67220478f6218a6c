import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

/** Where a message or its sender leads. */
export interface SentLink {
  /** Opened outside of the app, in place of the route. */
  readonly outerUrl?: string
  readonly route?: string
}

export const hasLink = ({ outerUrl, route }: SentLink): boolean => Boolean(outerUrl ?? route)

export function openSentLink({ outerUrl, route }: SentLink): void {
  if (outerUrl) void openExternal(outerUrl)
  else if (route) void PageRouterHelper.navigatePath(route)
}
