import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { filledText, listOf, number, text } from '#/core/json/read_json.ts'

const preset = {
  /** The number of coins. */
  yuanbao: ['Yuanbao', number],
  /** The price in money. */
  cash: ['Cash', number],
  promotionTag: filledText,
} as const

const presetList = {
  items: ['Items', listOf((one) => readMembers(preset, one))],
  /** The hint in the field for an amount of the user's own. */
  customTips: ['CustomTips', filledText],
} as const

const isTrue = (json: unknown) => json === true

const way = {
  name: text,
  icon: filledText,
  /** The path of the web page for the payment. */
  url: text,
  /** Whether this way is chosen at first. */
  checked: isTrue,
  isOpenInBrowser: isTrue,
}

const config = {
  h5List: ['H5List', listOf((one) => readMembers(way, one))],
  /** Hints as HTML. */
  rechargeTips: filledText,
  warningTips: filledText,
} as const

/** An amount that is offered. */
export type RechargePresetModel = Readonly<ValuesOf<typeof preset>>
export type RechargePresetListModel = Readonly<ValuesOf<typeof presetList>>
/** A way to pay. */
export type RechargeWayModel = Readonly<ValuesOf<typeof way>>
export type RechargeConfigModel = Readonly<ValuesOf<typeof config>>

export const toRechargePresetList = (json: unknown): RechargePresetListModel => readMembers(presetList, json)
export const toRechargeConfig = (json: unknown): RechargeConfigModel => readMembers(config, json)
