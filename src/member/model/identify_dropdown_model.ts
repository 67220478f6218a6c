import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { list, type Read } from '#/core/json/read_json.ts'

/** Numbers come as texts too; what is missing is an empty one. */
export const anyText: Read<string> = (json) => String(json ?? '')

const item = {
  /** Sent back to the server. */
  code: anyText,
  value: anyText,
}
const items: Read<IdentifyDropdownItemModel[]> = (json) => list(json).map((one) => readMembers(item, one))

const members = {
  genders: ['listsex', items],
  certificateTypes: ['listCardType', items],
  birthPlaces: ['listCountry', items],
} as const

export type IdentifyDropdownItemModel = Readonly<ValuesOf<typeof item>>
/** What there is to choose among when an identity is verified. */
export type IdentifyDropdownModel = Readonly<ValuesOf<typeof members>>

export const toIdentifyDropdown = (json: unknown): IdentifyDropdownModel => readMembers(members, json)
