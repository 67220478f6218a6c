import type { AdPlatform } from '#/core/type/ad_platform.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { AdCounts } from '#/ui/ad_sdk/ad_counts.ts'

const dayMs = 86_400_000
/** If an SDK crashes the app, it does so within this time. */
const survivedAfterMs = 3000

export const splashAdCounts = (storage: IStorage): AdCounts =>
  new AdCounts(storage, {
    lastTime: 'Ball.splashAdLastRequestTime',
    total: 'Ball.splashAdRequestTotalCount',
    ofPlatform: 'Ball.splashPlatformShowCount',
  })

/** An advertising SDK, with its start and its adverts over the whole screen when the app opens. */
export abstract class AdSdkPlugin {
  readonly platform: AdPlatform
  /** The code that follows the app's life cycle sets this. No advert is shown in the background. */
  isInForeground = true
  private readonly storage: IStorage
  private readonly keys: Readonly<Record<'start' | 'finish' | 'crash', string>>
  private starting: Promise<boolean> | undefined
  private hasTried = false

  constructor(storage: IStorage, platform: AdPlatform, keyPrefix = '') {
    this.storage = storage
    this.platform = platform
    this.keys = {
      start: `${keyPrefix}Ball.splashAdInitStartTime`,
      finish: `${keyPrefix}Ball.splashAdInitFinishTime`,
      crash: `${keyPrefix}Ball.splashAdInitCrashTime`,
    }
  }

  /** Starts the SDK. Several calls share one start. Returns false if the SDK can't be used now. */
  init(): Promise<boolean> {
    this.starting ??= this.start().then((isStarted) => {
      if (!isStarted) this.starting = undefined
      return isStarted
    })
    return this.starting
  }

  /** Shows an advert. Returns whether it has appeared, as soon as that is known. */
  async showSplash(): Promise<boolean> {
    const isShown = await this.loadAndShowSplash()
    if (isShown) splashAdCounts(this.storage).add(this.platform)
    return isShown
  }

  /** Returns false or throws if the SDK can't start. */
  protected abstract startSdk(): Promise<boolean>
  protected abstract loadAndShowSplash(): Promise<boolean>

  private async start(): Promise<boolean> {
    // The SDK has been started before in this run of the app, so it hasn't crashed the app.
    if (!this.hasTried && !this.isSafe()) return false
    this.hasTried = true
    void this.storage.putInt(this.keys.start, Date.now())
    setTimeout(() => void this.storage.putInt(this.keys.finish, Date.now()), survivedAfterMs)
    return this.startSdk().catch(() => false)
  }

  /** Whether the SDK may be started. If its last start crashed the app, it isn't started for a day. */
  private isSafe(): boolean {
    const { start, finish, crash } = this.keys
    const startTime = this.storage.getInt(start)
    if (startTime === undefined || this.storage.getInt(finish, 0) > startTime) return true
    const crashTime = this.storage.getInt(crash)
    if (crashTime === undefined || Date.now() < crashTime + dayMs) {
      void this.storage.putInt(crash, startTime)
      return false
    }
    for (const key of [start, finish, crash]) void this.storage.remove(key)
    return true
  }
}
