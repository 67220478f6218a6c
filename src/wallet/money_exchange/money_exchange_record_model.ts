import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { number, orElse, text } from '#/core/json/read_json.ts'
import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'

const members = {
  oprTime: ['OprTime', (json: unknown) => TextWormDateDecoder.decode(text(json))],
  qiuBi: ['QiuBi', number],
  /** The state of the exchange in the server's words. */
  state: orElse(text, ''),
} as const

/** An exchange of coins for money. */
export type MoneyExchangeRecordModel = Readonly<ValuesOf<typeof members>>

export const toMoneyExchangeRecord = (json: unknown): MoneyExchangeRecordModel => readMembers(members, json)
