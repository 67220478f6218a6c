import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, number, optional, orElse, text } from '#/core/json/read_json.ts'

const adMembers = {
  id: ['Id', integer],
  name: ['Name', text],
  /** The list price. */
  oYuanbao: ['OYuanbao', number],
  /** The present price, where there is a discount. */
  yuanbao: ['Yuanbao', optional(number)],
} as const

const vipMembers = {
  ...adMembers,
  /** The price of a day, 0 where nobody has worked it out. So is the next. */
  payDaily: ['PayDaily', orElse(number, 0)],
  /** How much is saved. */
  conserve: ['Conserve', orElse(number, 0)],
  discountText: ['DiscountText', optional(text)],
  isDefault: ['Default', (json: unknown) => json === 1],
  tips: ['Tips', optional(text)],
  tipsLogo: ['TipsLogo', optional(text)],
} as const

/** Some time without adverts, for sale. */
export type AdBlockModel = Readonly<ValuesOf<typeof adMembers>>
/** Some time as a member, for sale. */
export type VipBlockModel = Readonly<ValuesOf<typeof vipMembers>>

export const toAdBlock = (json: unknown): AdBlockModel => readMembers(adMembers, json)
export const toVipBlock = (json: unknown): VipBlockModel => readMembers(vipMembers, json)

/** What a package costs now: shown, sent and asked about. */
export const priceOf = ({ yuanbao, oYuanbao }: AdBlockModel): number => yuanbao ?? oYuanbao
