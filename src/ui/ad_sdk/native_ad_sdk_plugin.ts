import type { Stop } from '#/platform/listeners.ts'
import { AdSdkPlugin } from '#/ui/ad_sdk/ad_sdk_plugin.ts'

export type NativeAdStatus = 'loading' | 'loaded' | 'shown' | 'clicked' | 'closed' | 'failed'

/** The request for one advert at one place in a page. */
export class NativeAdRequest {
  readonly width: number
  readonly height: number
  /** False after the place has gone or the user has closed the advert. Later events change nothing. */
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

/** An SDK that also has adverts for places inside pages. */
export abstract class NativeAdSdkPlugin extends AdSdkPlugin {
  abstract readonly isNativeAdAvailable: boolean

  /** Loads the advert. Its outcome becomes the status of the request. */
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

  /** Draws the loaded advert into the element. The returned function removes it. */
  abstract showNativeAd(request: NativeAdRequest, element: HTMLElement): Stop
  protected abstract onLoadNativeAd(request: NativeAdRequest): void
  protected abstract onDisposeNativeAd(request: NativeAdRequest): void
}
