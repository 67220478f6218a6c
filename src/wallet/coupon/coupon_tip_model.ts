import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { text } from '#/core/json/read_json.ts'

const members = { title: text, content: text }

/** The rules for coupons, one on each line. */
export type CouponTipModel = Readonly<ValuesOf<typeof members>>

export const toCouponTip = (json: unknown): CouponTipModel => readMembers(members, json)
