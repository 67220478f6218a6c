import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, list, optional, type Read, text } from '#/core/json/read_json.ts'

const prize = {
  /** HTML. */
  prizeDesc: ['PrizeDesc', text],
} as const

const calendar = {
  year: ['Year', integer],
  /** From 1. */
  month: ['Month', integer],
  /** How many days in a row the user has come. */
  keepCheckInDays: ['KeepCheckInDays', integer],
  /** The days of the month on which he has. */
  dates: ['Dates', (json: unknown) => list(json).map(integer)],
  prizes: ['Prizes', (json: unknown) => list(json).map((one) => readMembers(prize, one))],
} as const

const right = {
  /** The days in a row. */
  getDays: ['GetDays', optional(integer)],
  note: ['Note', optional(text)],
} as const

export type CheckInCalendarModel = Readonly<ValuesOf<typeof calendar>>
/** What a check-in has brought. */
export type CheckInRightModel = Readonly<ValuesOf<typeof right>>

export const toCheckInCalendar: Read<CheckInCalendarModel> = (json) => readMembers(calendar, json)
/** Not each check-in brings something. */
export const toCheckInRight = (rights: readonly unknown[]): CheckInRightModel =>
  readMembers(right, rights[0] ?? {})
