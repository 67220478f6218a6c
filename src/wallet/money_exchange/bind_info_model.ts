import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { flag, integer, number, text } from '#/core/json/read_json.ts'

const members = {
  bank: ['Bank', text],
  bankCode: ['BankCode', text],
  /** Partly hidden. So is the phone number. */
  bankNumber: ['BankNumber', text],
  yuanbao: number,
  /** How many coins can be exchanged for money. Coins that the user has bought can't. */
  canGetYuanbao: ['CanGetYuanbao', number],
  handset: text,
  /** Whether there is a bank card for payouts. */
  isBind: ['IsBind', flag],
  identityState: ['IdentityState', integer],
  idNumber: ['IdNumber', text],
  realName: ['RealName', text],
  idNumberType: ['IdNumberType', integer],
} as const

/** The bank card and the person to which money is paid out. */
export type BindInfoModel = Readonly<ValuesOf<typeof members>>

export const toBindInfo = (json: unknown): BindInfoModel => readMembers(members, json)
