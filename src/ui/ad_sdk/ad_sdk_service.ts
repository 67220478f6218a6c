import type { AdPlatform } from '#/core/type/ad_platform.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { AdSdkPlugin } from '#/ui/ad_sdk/ad_sdk_plugin.ts'

/** The advertising SDKs. Each plugin is created when it is first needed. */
export interface IAdSdkService {
  getPlugin(platform: AdPlatform): AdSdkPlugin
  setIsInForeground(isInForeground: boolean): void
}
export const IAdSdkService = serviceKey<IAdSdkService>('app_services.IAdSdkService')
