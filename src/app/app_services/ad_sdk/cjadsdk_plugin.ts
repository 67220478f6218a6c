import { buildSettings } from '#/core/config/build_settings.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type LingyeEvent, lingyeAdverts } from '#/platform/adverts.ts'
import { AdSdkPlugin } from '#/ui/ad_sdk/ad_sdk_plugin.ts'

const reported: Partial<Record<LingyeEvent, UmengEventType>> = {
  setupSuccess: UmengEventType.splash_ad_init_success,
  setupFailed: UmengEventType.splash_ad_init_failed,
  splashAdLoadSuccess: UmengEventType.splash_ad_load_success,
  splashAdLoadFailed: UmengEventType.splash_ad_load_failed,
  splashAdOnShow: UmengEventType.splash_ad_show,
  splashAdOnClick: UmengEventType.splash_ad_click,
}

/** The advert platform "lingye". It only has adverts for the start of the app. */
export class CjadsdkPlugin extends AdSdkPlugin {
  private endSetup = (_isStarted: boolean) => {}
  private endSplash = (_isShown: boolean) => {}

  constructor(storage: IStorage, logger: ILogger) {
    super(storage, AdPlatform.lingye)
    lingyeAdverts.onEvent((event, details) => {
      logger.d(`CjadsdkPlugin 收到新事件:${event} 参数:${JSON.stringify(details)}`)
      const type = reported[event]
      if (type) UmengEventHelper.addEvent(type)
      if (event === 'setupSuccess') this.endSetup(true)
      else if (event === 'setupFailed') this.endSetup(false)
      else if (event === 'splashAdOnShow') this.endSplash(true)
      else if (event === 'splashAdLoadFailed') this.endSplash(false)
    })
  }

  protected startSdk(): Promise<boolean> {
    return new Promise((resolve, reject) => {
      this.endSetup = resolve
      lingyeAdverts.setUp({ appId: buildSettings.lingyeAppId, isShaking: 1 }).catch(reject)
    })
  }

  protected loadAndShowSplash(): Promise<boolean> {
    return new Promise((resolve) => {
      this.endSplash = resolve
      lingyeAdverts.loadAndShowSplash(buildSettings.lingyeSplashId).catch(() => resolve(false))
    })
  }
}
