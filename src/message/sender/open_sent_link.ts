import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

/** The page that a message or its sender opens. */
export interface SentLink {
  /** An address that opens outside the app. It comes before the route. */
  readonly outerUrl?: string
  readonly route?: string
}

export const hasLink = ({ outerUrl, route }: SentLink): boolean => Boolean(outerUrl ?? route)

export function openSentLink({ outerUrl, route }: SentLink): void {
  if (outerUrl) void openExternal(outerUrl)
  else if (route) void PageRouterHelper.navigatePath(route)
}
