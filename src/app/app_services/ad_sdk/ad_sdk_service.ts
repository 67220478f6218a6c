import type { AdPlatform } from '#/core/type/ad_platform.ts'
import type { AdSdkPlugin } from '#/ui/ad_sdk/ad_sdk_plugin.ts'
import type { IAdSdkService } from '#/ui/ad_sdk/ad_sdk_service.ts'

export class AdSdkService implements IAdSdkService {
  private readonly createPlugin: (platform: AdPlatform) => AdSdkPlugin
  private readonly plugins = new Map<AdPlatform, AdSdkPlugin>()

  constructor(createPlugin: (platform: AdPlatform) => AdSdkPlugin) {
    this.createPlugin = createPlugin
  }

  getPlugin(platform: AdPlatform): AdSdkPlugin {
    const plugin = this.plugins.get(platform) ?? this.createPlugin(platform)
    this.plugins.set(platform, plugin)
    return plugin
  }

  setIsInForeground(isInForeground: boolean): void {
    for (const plugin of this.plugins.values()) plugin.isInForeground = isInForeground
  }
}
