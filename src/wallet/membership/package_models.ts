import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, number, optional, orElse, text } from '#/core/json/read_json.ts'

const adMembers = {
  id: ['Id', integer],
  name: ['Name', text],
  /** The list price. */
  oYuanbao: ['OYuanbao', number],
  /** The present price. Absent if there is no discount. */
  yuanbao: ['Yuanbao', optional(number)],
} as const

const vipMembers = {
  ...adMembers,
  /** The price for one day. 0 if the server sends none. */
  payDaily: ['PayDaily', orElse(number, 0)],
  /** How much the user saves. 0 if the server sends nothing. */
  conserve: ['Conserve', orElse(number, 0)],
  discountText: ['DiscountText', optional(text)],
  isDefault: ['Default', (json: unknown) => json === 1],
  tips: ['Tips', optional(text)],
  tipsLogo: ['TipsLogo', optional(text)],
} as const

/** A package that removes the adverts for some time. */
export type AdBlockModel = Readonly<ValuesOf<typeof adMembers>>
/** A package that makes the user a member for some time. */
export type VipBlockModel = Readonly<ValuesOf<typeof vipMembers>>

export const toAdBlock = (json: unknown): AdBlockModel => readMembers(adMembers, json)
export const toVipBlock = (json: unknown): VipBlockModel => readMembers(vipMembers, json)

/** The present price of a package. The app shows it, asks the user about it and sends it. */
export const priceOf = ({ yuanbao, oYuanbao }: AdBlockModel): number => yuanbao ?? oYuanbao
