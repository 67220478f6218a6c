import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { filledText, list, number, text } from '#/core/json/read_json.ts'

const preset = {
  /** The coins. */
  yuanbao: ['Yuanbao', number],
  /** The money for them. */
  cash: ['Cash', number],
  promotionTag: filledText,
} as const

const presetList = {
  items: ['Items', (json: unknown) => list(json).map((one) => readMembers(preset, one))],
  /** What the field for an amount of one's own says while it is empty. */
  customTips: ['CustomTips', filledText],
} as const

const isTrue = (json: unknown) => json === true

const way = {
  name: text,
  icon: text,
  /** The path of its pay page. */
  url: text,
  /** Chosen at first. */
  checked: isTrue,
  isOpenInBrowser: isTrue,
}

const config = {
  h5List: ['H5List', (json: unknown) => list(json).map((one) => readMembers(way, one))],
  /** HTML. */
  rechargeTips: filledText,
  warningTips: filledText,
} as const

/** An amount for sale. */
export type RechargePresetModel = Readonly<ValuesOf<typeof preset>>
export type RechargePresetListModel = Readonly<ValuesOf<typeof presetList>>
/** A way to pay. */
export type RechargeWayModel = Readonly<ValuesOf<typeof way>>
export type RechargeConfigModel = Readonly<ValuesOf<typeof config>>

export const toRechargePresetList = (json: unknown): RechargePresetListModel => readMembers(presetList, json)
export const toRechargeConfig = (json: unknown): RechargeConfigModel => readMembers(config, json)
