import { AdPlatform } from '#/core/type/ad_platform.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { DateTimeExt } from '#/framework/vq/value_ext.ts'

interface CountKeys {
  readonly lastTime: string
  readonly total: string
  /** The last part of a key. The platform's name comes before it. */
  readonly ofPlatform: string
}

/** Counts how many adverts of one kind were shown today. */
export class AdCounts {
  private readonly storage: IStorage
  private readonly keys: CountKeys

  constructor(storage: IStorage, keys: CountKeys) {
    this.storage = storage
    this.keys = keys
  }

  get lastTime(): Date | undefined {
    const time = this.storage.getInt(this.keys.lastTime)
    return time === undefined ? undefined : new Date(time)
  }

  get total(): number {
    return this.storage.getInt(this.keys.total, 0)
  }

  of(platform: AdPlatform): number {
    return this.storage.getInt(platform + this.keys.ofPlatform, 0)
  }

  add(platform: AdPlatform): void {
    void this.storage.putInt(this.keys.total, this.total + 1)
    void this.storage.putInt(platform + this.keys.ofPlatform, this.of(platform) + 1)
    this.stampTime()
  }

  /** Sets the time of the last advert to now, without counting one. */
  stampTime(): void {
    void this.storage.putInt(this.keys.lastTime, Date.now())
  }

  /** Removes the counts of an earlier day. Call this before reading the counts, or they may not be today's. */
  startDay(): void {
    if (this.lastTime && DateTimeExt.isToday(this.lastTime, new Date())) return
    for (const platform of Object.values(AdPlatform))
      void this.storage.remove(platform + this.keys.ofPlatform)
    void this.storage.remove(this.keys.total)
    void this.storage.remove(this.keys.lastTime)
  }
}
