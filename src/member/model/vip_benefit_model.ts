import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { filledText, optional, type Read, text } from '#/core/json/read_json.ts'
import { toInt } from '#/framework/vq/value_ext.ts'

const looseInteger: Read<number> = (json) => toInt(`${json}`)

const members = {
  id: optional(looseInteger),
  /** The path of a picture on the host for pictures. */
  img: filledText,
  name: text,
} as const

/** One of the benefits that members get. */
export type VipBenefitModel = Readonly<ValuesOf<typeof members>>

export const toVipBenefit = (json: unknown): VipBenefitModel => readMembers(members, json)
