import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import type { Tab } from '#/hub/protos/main_pb.ts'

/** The `tab` of the chat rooms. All other tabs have news. */
export const chatRoomTab = 5

export interface HubTabModel {
  readonly tab: number
  readonly name: string
  /** The logos for both themes. A logo replaces the name while the tab is chosen. */
  readonly lightLogoUrl?: string
  readonly darkLogoUrl?: string
  readonly isDefault: boolean
  readonly badgeUrl?: string
}

const pictureUrl = (path = ''): string | undefined =>
  path ? UrlExt.fillWith(path, url(HttpRequestUrlType.pic)) : undefined

export const toHubTabModel = (tab: Tab): HubTabModel => ({
  tab: tab.tab,
  name: tab.name,
  lightLogoUrl: pictureUrl(tab.lightLogoUrl),
  darkLogoUrl: pictureUrl(tab.darkLogoUrl),
  isDefault: tab.isDefault ?? false,
  badgeUrl: pictureUrl(tab.badgeUrl),
})
