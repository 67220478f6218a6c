import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, number, orElse, text } from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'

const members = {
  oprTime: ['OprTime', (json: unknown) => TextWormDateDecoder.decode(text(json))],
  qiuBi: ['QiuBi', number],
  description: ['Description', orElse(text, '')],
  type: ['Type', orElse(text, '')],
  /** The number of coins after the movement. */
  balance: ['Balance', number],
} as const

const choice = {
  text: ['Text', text],
  value: ['Value', integer],
} as const

/** Coins that the user has got or spent. */
export type MoneyExchangeDetailModel = Readonly<ValuesOf<typeof members>>
/** A type of movements by which the list can be filtered. */
export type MoneyExchangeDetailTypeModel = Readonly<ValuesOf<typeof choice>>

export const toMoneyExchangeDetail = (json: unknown): MoneyExchangeDetailModel => readMembers(members, json)
export const toMoneyExchangeDetailType = (json: unknown): MoneyExchangeDetailTypeModel =>
  readMembers(choice, json)
