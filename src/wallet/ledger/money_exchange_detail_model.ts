import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, number, text } from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'

const members = {
  oprTime: ['OprTime', (json: unknown) => TextWormDateDecoder.decode(text(json))],
  qiuBi: ['QiuBi', number],
  description: ['Description', text],
  type: ['Type', text],
  /** The coins that were left. */
  balance: ['Balance', number],
} as const

const choice = {
  text: ['Text', text],
  value: ['Value', integer],
} as const

/** One movement of the coins. */
export type MoneyExchangeDetailModel = Readonly<ValuesOf<typeof members>>
/** What the ledger can be narrowed to. */
export type MoneyExchangeDetailTypeModel = Readonly<ValuesOf<typeof choice>>

export const toMoneyExchangeDetail = (json: unknown): MoneyExchangeDetailModel => readMembers(members, json)
export const toMoneyExchangeDetailType = (json: unknown): MoneyExchangeDetailTypeModel =>
  readMembers(choice, json)
