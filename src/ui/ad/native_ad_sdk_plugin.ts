import type { Stop } from '#/platform/listeners.ts'
import { AdSdkPlugin } from '#/ui/ad/ad_sdk_plugin.ts'

export type NativeAdStatus = 'loading' | 'loaded' | 'shown' | 'clicked' | 'closed' | 'failed'

/** One advert for one place in a page. */
export class NativeAdRequest {
  readonly width: number
  readonly height: number
  /** False once its place has gone or was closed: whatever comes later changes nothing. */
  isWanted = true
  private readonly onStatus: (status: NativeAdStatus) => void
  private status: NativeAdStatus = 'loading'

  constructor(width: number, height: number, onStatus: (status: NativeAdStatus) => void) {
    this.width = width
    this.height = height
    this.onStatus = onStatus
  }

  setStatus(status: NativeAdStatus): void {
    if (!this.isWanted || status === this.status) return
    this.status = status
    this.onStatus(status)
  }
}

/** An SDK that also has adverts to stand inside pages. */
export abstract class NativeAdSdkPlugin extends AdSdkPlugin {
  abstract readonly isNativeAdAvailable: boolean

  /** What becomes of it, the request hears. */
  async loadNativeAd(request: NativeAdRequest): Promise<void> {
    const isStarted = await this.init()
    if (!request.isWanted) return
    if (isStarted) this.onLoadNativeAd(request)
    else request.setStatus('failed')
  }

  disposeNativeAd(request: NativeAdRequest): void {
    request.isWanted = false
    this.onDisposeNativeAd(request)
  }

  /** Draws the loaded advert into the element until it is stopped. */
  abstract showNativeAd(request: NativeAdRequest, element: HTMLElement): Stop
  protected abstract onLoadNativeAd(request: NativeAdRequest): void
  protected abstract onDisposeNativeAd(request: NativeAdRequest): void
}
