import type { AdPlatform } from '#/core/type/ad_platform.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { AdCounts } from '#/ui/ad/ad_counts.ts'

const DAY_MS = 86_400_000
/** An SDK that crashes the app does so by then. */
const SURVIVED_AFTER_MS = 3000

export const splashAdCounts = (storage: IStorage): AdCounts =>
  new AdCounts(storage, {
    lastTime: 'Ball.splashAdLastRequestTime',
    total: 'Ball.splashAdRequestTotalCount',
    ofPlatform: 'Ball.splashPlatformShowCount',
  })

/** An advertising SDK: its start, and its adverts that cover the app when it opens. */
export abstract class AdSdkPlugin {
  readonly platform: AdPlatform
  /** Kept up to date by whoever follows the app's life cycle: in the background no advert is shown. */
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

  /** Starts the SDK once, however many ask. False when it can't be had now. */
  init(): Promise<boolean> {
    this.starting ??= this.start().then((isStarted) => {
      if (!isStarted) this.starting = undefined
      return isStarted
    })
    return this.starting
  }

  /** Tells whether an advert was shown, as soon as that is known. */
  async showSplash(): Promise<boolean> {
    const isShown = await this.loadAndShowSplash()
    if (isShown) splashAdCounts(this.storage).add(this.platform)
    return isShown
  }

  /** False, or an error, when the SDK says that it can't start. */
  protected abstract startSdk(): Promise<boolean>
  protected abstract loadAndShowSplash(): Promise<boolean>

  private async start(): Promise<boolean> {
    // A failure in this run of the app was no crash.
    if (!this.hasTried && !this.isSafe()) return false
    this.hasTried = true
    void this.storage.putInt(this.keys.start, Date.now())
    setTimeout(() => void this.storage.putInt(this.keys.finish, Date.now()), SURVIVED_AFTER_MS)
    return this.startSdk().catch(() => false)
  }

  /** An SDK whose last start took the app down rests for a day. */
  private isSafe(): boolean {
    const { start, finish, crash } = this.keys
    const startTime = this.storage.getInt(start)
    if (startTime === undefined || this.storage.getInt(finish, 0) > startTime) return true
    const crashTime = this.storage.getInt(crash)
    if (crashTime === undefined || Date.now() < crashTime + DAY_MS) {
      void this.storage.putInt(crash, startTime)
      return false
    }
    for (const key of [start, finish, crash]) void this.storage.remove(key)
    return true
  }
}
