import { format } from 'date-fns'
import { fields, integer, optional, text } from '#/core/json/read_json.ts'
import type { IStorage } from '#/framework/vq/storage.ts'

/** The count in its stored form. */
export interface FollowedMatchCountWithDayModel {
  /** The day of the month. */
  readonly day: number
  readonly matchCount: number
  /** "yyyy-MM-dd". Earlier versions stored only the day of the month. */
  readonly date?: string
}

/** Counts the matches that were followed today, under one key of the storage. */
export class FollowedMatchCount {
  private readonly storage: IStorage
  private readonly key: string

  constructor(storage: IStorage, key: string) {
    this.storage = storage
    this.key = key
  }

  get today(): number {
    const stored = this.read()
    const now = new Date()
    const isOfToday = stored?.date ? stored.date === dateOf(now) : stored?.day === now.getDate()
    return stored && isOfToday ? stored.matchCount : 0
  }

  addFollow(): void {
    const now = new Date()
    this.write({ day: now.getDate(), matchCount: this.today + 1, date: dateOf(now) })
  }

  /** Makes room for another follow today, even if the unfollowed match was counted on an earlier day. */
  giveBackFollow(): void {
    const stored = this.read()
    if (stored) this.write({ ...stored, matchCount: Math.max(stored.matchCount - 1, 0) })
  }

  private read(): FollowedMatchCountWithDayModel | undefined {
    return this.storage.get(this.key, toCount)
  }

  private write(count: FollowedMatchCountWithDayModel): void {
    this.storage.put(this.key, count)
  }
}

function toCount(json: unknown): FollowedMatchCountWithDayModel {
  const { day, matchCount, date } = fields(json)
  return { day: integer(day), matchCount: integer(matchCount), date: optional(text)(date) }
}

const dateOf = (day: Date) => format(day, 'yyyy-MM-dd')
