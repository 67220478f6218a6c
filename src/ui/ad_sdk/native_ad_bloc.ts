import type { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { Stop } from '#/platform/listeners.ts'
import { NativeAdHelper, nativeAdCounts } from '#/ui/ad_sdk/native_ad_helper.ts'
import {
  NativeAdRequest,
  type NativeAdSdkPlugin,
  type NativeAdStatus,
} from '#/ui/ad_sdk/native_ad_sdk_plugin.ts'

const aspectRatio = 16 / 9
const visibleStatuses: readonly NativeAdStatus[] = ['loaded', 'shown', 'clicked']

/** The place for an advert in a page. After some seconds on the screen the advert has had its time. */
export class NativeAdBloc implements IDispose {
  readonly isVisible = new ValueSubject(false)
  /** How many seconds are left until the advert closes. */
  readonly secondsLeft: SeededSubject<number>
  /**
   * True when the countdown has ended. The advert won't come back today, but the page keeps it until nobody looks:
   * closing it would move what the user reads.
   */
  readonly isOver = new ValueSubject(false)
  private readonly storage: IStorage
  private readonly plugin: NativeAdSdkPlugin
  private readonly place: NativeAdPlace
  private request: NativeAdRequest | undefined
  private isOnScreen = false
  private isClosed = false
  private countdown: ReturnType<typeof setInterval> | undefined

  constructor(storage: IStorage, plugin: NativeAdSdkPlugin, place: NativeAdPlace, displaySeconds: number) {
    this.storage = storage
    this.plugin = plugin
    this.place = place
    this.secondsLeft = new ValueSubject(displaySeconds)
  }

  /** Loads an advert for this width. Another width needs another advert. */
  load(width: number): void {
    if (this.isClosed || width === 0 || width === this.request?.width) return
    this.dropRequest()
    let isCounted = false
    this.request = new NativeAdRequest(width, width / aspectRatio, (status) => {
      if (status === 'closed') this.dispose()
      this.setIsVisible(visibleStatuses.includes(status))
      if (status !== 'shown' || isCounted) return
      isCounted = true
      nativeAdCounts(this.storage).add(this.plugin.platform)
    })
    void this.plugin.loadNativeAd(this.request)
  }

  /** Draws the advert into the element while it is visible. */
  show(element: HTMLElement): Stop {
    return this.plugin.showNativeAd(this.request!, element)
  }

  /** The countdown only runs while the advert is on the screen, so that no advert closes unseen. */
  setIsOnScreen(isOnScreen: boolean): void {
    this.isOnScreen = isOnScreen
    this.runCountdown()
  }

  close(): void {
    NativeAdHelper.closePlace(this.storage, this.place)
    this.dispose()
  }

  dispose(): void {
    this.isClosed = true
    this.dropRequest()
  }

  private dropRequest(): void {
    this.setIsVisible(false)
    if (this.request) this.plugin.disposeNativeAd(this.request)
    this.request = undefined
  }

  private setIsVisible(isVisible: boolean): void {
    if (isVisible === this.isVisible.value) return
    this.isVisible.next(isVisible)
    this.runCountdown()
  }

  private end(): void {
    clearInterval(this.countdown)
    NativeAdHelper.closePlace(this.storage, this.place)
    this.isOver.next(true)
  }

  private runCountdown(): void {
    clearInterval(this.countdown)
    if (!this.isVisible.value || !this.isOnScreen || this.isOver.value) return
    this.countdown = setInterval(() => {
      const seconds = this.secondsLeft.value
      if (seconds > 0) this.secondsLeft.next(seconds - 1)
      else this.end()
    }, 1000)
  }
}
