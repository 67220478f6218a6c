import { buildSettings } from '#/core/config/build_settings.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import {
  type NativeAdvertAttributes,
  type NativeAdvertEvent,
  type SplashEvent,
  takuAdverts,
} from '#/platform/adverts.ts'
import type { Stop } from '#/platform/listeners.ts'
import { isSupported } from '#/platform/port.ts'
import { type NativeAdRequest, NativeAdSdkPlugin } from '#/ui/ad_sdk/native_ad_sdk_plugin.ts'

const splashTimeoutMs = 6000

const reported: Partial<Record<SplashEvent, UmengEventType>> = {
  loaded: UmengEventType.takuSplashAdLoadSuccess,
  loadFailed: UmengEventType.takuSplashAdLoadFailed,
  loadTimedOut: UmengEventType.takuSplashAdLoadFailed,
  showFailed: UmengEventType.takuSplashAdLoadFailed,
  shown: UmengEventType.takuSplashAdShow,
  clicked: UmengEventType.takuSplashAdClick,
}

/** The size and the parts of a native advert, in the form that the SDK expects. */
function nativeAttributes({ width, height }: NativeAdRequest): NativeAdvertAttributes {
  const backgroundColor = 'clearColor'
  return {
    size: { width, height },
    isNativeShowType: false,
    nativeRenderType: 'selfRender',
    isAdaptiveHeight: false,
    parent: { width, height, backgroundColor, isCustomClick: true, cornerRadius: 5 },
    mainImage: { width, height, backgroundColor },
    adLogo: { width: 20, height: 10, x: width - 25, y: height - 15, backgroundColor },
    dislike: { width: 0, height: 0 },
  }
}

/** The advert platform "taku". All its native adverts share one placement, so they load one after the other. */
export class TakuSdkPlugin extends NativeAdSdkPlugin {
  readonly isNativeAdAvailable = isSupported(takuAdverts) && buildSettings.takuNativeId.trim() !== ''
  private stopSplash: Stop = () => {}
  private readonly requests = new Map<NativeAdRequest, NativeAdvertAttributes>()
  private lastLoad = Promise.resolve()
  /** Ends the current load of a native advert. Undefined while none loads. */
  private endLoad: ((status: 'loaded' | 'failed') => void) | undefined
  private stopNativeEvents: Stop | undefined

  constructor(storage: IStorage) {
    super(storage, AdPlatform.taku, 'taku.')
    takuAdverts.onSplashEvent((event) => {
      const type = reported[event]
      if (type) UmengEventHelper.addEvent(type)
    })
  }

  protected async startSdk(): Promise<boolean> {
    await takuAdverts.initialise(buildSettings.takuAppId, buildSettings.takuAppKey)
    UmengEventHelper.addEvent(UmengEventType.takuSplashAdInitSuccess)
    return true
  }

  protected loadAndShowSplash(): Promise<boolean> {
    const placement = buildSettings.takuSplashId
    // An earlier advert may never have ended. It must not take the events of this one for its own.
    this.stopSplash()
    return new Promise((resolve) => {
      const stop = () => {
        clearTimeout(timeout)
        stopEvents()
      }
      const end = (isShown: boolean) => {
        stop()
        resolve(isShown)
      }
      const timeout = setTimeout(end, splashTimeoutMs, false)
      const showLoaded = async () => {
        clearTimeout(timeout)
        if (this.isInForeground && (await takuAdverts.isSplashReady(placement)))
          await takuAdverts.showSplash(placement)
        else end(false)
      }
      const stopEvents = takuAdverts.onSplashEvent((event) => {
        if (event === 'loaded') showLoaded().catch(() => end(false))
        else if (event === 'shown') end(true)
        else if (event !== 'clicked' && event !== 'closed') end(false)
      })
      this.stopSplash = stop
      takuAdverts.loadSplash(placement, { tolerateTimeout: splashTimeoutMs }).catch(() => end(false))
    })
  }

  showNativeAd(request: NativeAdRequest, element: HTMLElement): Stop {
    return takuAdverts.showNative(buildSettings.takuNativeId, this.requests.get(request)!, element)
  }

  protected onLoadNativeAd(request: NativeAdRequest): void {
    this.stopNativeEvents ??= takuAdverts.onNativeEvent((event) => this.hearNativeEvent(event))
    this.requests.set(request, nativeAttributes(request))
    this.lastLoad = this.lastLoad.then(() => this.loadNative(request))
  }

  protected onDisposeNativeAd(request: NativeAdRequest): void {
    this.requests.delete(request)
    this.releaseNative()
  }

  private async loadNative(request: NativeAdRequest): Promise<void> {
    const attributes = this.requests.get(request)
    if (!attributes) return
    const status = await new Promise<'loaded' | 'failed'>((resolve) => {
      this.endLoad = resolve
      takuAdverts.loadNative(buildSettings.takuNativeId, attributes).catch(() => resolve('failed'))
    })
    this.endLoad = undefined
    if (status === 'failed') this.requests.delete(request)
    request.setStatus(status)
    this.releaseNative()
  }

  private hearNativeEvent({ placementId, event }: NativeAdvertEvent): void {
    if (placementId !== buildSettings.takuNativeId) return
    if (event === 'loaded') this.endLoad?.('loaded')
    else if (event === 'loadFailed') this.endLoad?.('failed')
    // The SDK doesn't say which advert the event is about, so it only counts if there is just one.
    else if (this.requests.size === 1 && !this.endLoad) [...this.requests.keys()][0]!.setStatus(event)
  }

  private releaseNative(): void {
    if (this.requests.size > 0 || this.endLoad || !this.stopNativeEvents) return
    this.stopNativeEvents()
    this.stopNativeEvents = undefined
    void takuAdverts.removeNative(buildSettings.takuNativeId)
  }
}
