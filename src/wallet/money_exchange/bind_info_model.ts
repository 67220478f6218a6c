import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { flag, integer, number, text } from '#/core/json/read_json.ts'

const members = {
  bank: ['Bank', text],
  bankCode: ['BankCode', text],
  /** Partly hidden, as is the phone number. */
  bankNumber: ['BankNumber', text],
  yuanbao: number,
  /** How many of the coins can be exchanged: not those that were bought. */
  canGetYuanbao: ['CanGetYuanbao', number],
  handset: text,
  /** There is a card to pay out to. */
  isBind: ['IsBind', flag],
  identityState: ['IdentityState', integer],
  idNumber: ['IdNumber', text],
  realName: ['RealName', text],
  idNumberType: ['IdNumberType', integer],
} as const

/** Where the user is paid out to. */
export type BindInfoModel = Readonly<ValuesOf<typeof members>>

export const toBindInfo = (json: unknown): BindInfoModel => readMembers(members, json)
