import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, listOf, optional, type Read, text } from '#/core/json/read_json.ts'

const prize = {
  /** A description as HTML. */
  prizeDesc: ['PrizeDesc', text],
} as const

const calendar = {
  year: ['Year', integer],
  /** The month, from 1 to 12. */
  month: ['Month', integer],
  /** On how many days in a row the user has checked in. */
  keepCheckInDays: ['KeepCheckInDays', integer],
  /** The days of the month on which the user has checked in. */
  dates: ['Dates', listOf(integer)],
  prizes: ['Prizes', listOf((one) => readMembers(prize, one))],
} as const

const right = {
  /** On how many days in a row the user has checked in. */
  getDays: ['GetDays', optional(integer)],
  note: ['Note', optional(text)],
} as const

export type CheckInCalendarModel = Readonly<ValuesOf<typeof calendar>>
/** The reward for a check-in. */
export type CheckInRightModel = Readonly<ValuesOf<typeof right>>

export const toCheckInCalendar: Read<CheckInCalendarModel> = (json) => readMembers(calendar, json)
/** A check-in may bring no reward. */
export const toCheckInRight = (rights: readonly unknown[]): CheckInRightModel =>
  readMembers(right, rights[0] ?? {})
