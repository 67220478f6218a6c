/*
 * Decides whether a popup is due from two stored records, the time of the last showing and the
 * count for that day, both keyed by advert id. `isDue` only reads them, and `setDisplayedNow`
 * writes them, so a showing counts only if the caller reports it. The count has no meaning without
 * the time: nothing resets it at midnight, it is ignored once the time is no longer today.
 */
import { differenceInHours } from 'date-fns'
import { LocalStorageKey } from '#/app/config/service/storage_keys.ts'
import { AdDisplayFrequencyType, type AdvertModel } from '#/core/contract/advert_model.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { number, recordOf } from '#/core/json/read_json.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { DateTimeExt } from '#/framework/vq/value_ext.ts'

/** Numbers by the id of their advert. */
type Numbers = Readonly<Record<string, number>>

/**
 * Remembers when each popup advert was last shown, and how often on that day. From this it tells whether a popup is
 * due.
 */
export class PopupAdvertTiming {
  private readonly storage: IStorage
  private readonly timeService: ITimeService

  constructor(storage: IStorage, timeService: ITimeService) {
    this.storage = storage
    this.timeService = timeService
  }

  isDue(advert: AdvertModel): boolean {
    const { id, frequencyType, url } = advert
    const times = this.read(LocalStorageKey.adDisplayedTime)
    // Before the first showing of any advert everything is due, even the type `none`. The switch
    // below only matters once there is a history.
    if (id === undefined || frequencyType === undefined || Object.keys(times).length === 0) return true
    const last = times[id]
    switch (frequencyType) {
      case AdDisplayFrequencyType.none:
        return false
      case AdDisplayFrequencyType.newInstall:
        return last === undefined
      case AdDisplayFrequencyType.everyStart:
        return true
      case AdDisplayFrequencyType.everyday:
        return !this.isToday(last)
      case AdDisplayFrequencyType.config:
        // The first showing of a day skips the limits. The check for today also narrows `last` to
        // a number for the call.
        return url !== undefined && (!this.isToday(last) || this.isWithinLimits(advert, id, last))
    }
  }

  setDisplayedNow(id: number): void {
    const counts = this.read(LocalStorageKey.adDisplayedCount)
    const times = this.read(LocalStorageKey.adDisplayedTime)
    // Yesterday's count starts over: after two showings yesterday, the first one today stores 1,
    // not 3.
    const countToday = this.isToday(times[id]) ? (counts[id] ?? 0) : 0
    this.storage.put(LocalStorageKey.adDisplayedCount, { ...counts, [id]: countToday + 1 })
    this.storage.put(LocalStorageKey.adDisplayedTime, { ...times, [id]: this.timeService.now().getTime() })
  }

  private isWithinLimits({ config }: AdvertModel, id: number, last: number): boolean {
    // A missing limit counts as 0, so a config without `popPerDay` allows no second showing that
    // day. Without any config there is no limit.
    const { popPerDay = 0, popInterval = 0 } = config ?? {}
    const count = this.read(LocalStorageKey.adDisplayedCount)[id] ?? 0
    // Only full hours count, so 2 hours and 59 minutes are 2 and don't reach an interval of 3.
    const isWithin = count < popPerDay && differenceInHours(this.timeService.now(), last) >= popInterval
    return !config || isWithin
  }

  private isToday(time: number | undefined): time is number {
    return time !== undefined && DateTimeExt.isToday(new Date(time), this.timeService.now())
  }

  private read(key: string): Numbers {
    return this.storage.get(key, recordOf(number)) ?? {}
  }
}
