import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { listOf, type Read } from '#/core/json/read_json.ts'

/** Reads a text. The servers may also send a number. A missing value becomes an empty text. */
export const anyText: Read<string> = (json) => String(json ?? '')

const item = {
  /** The value that the request sends back to the server. */
  code: anyText,
  value: anyText,
}
const items: Read<IdentifyDropdownItemModel[]> = listOf((one) => readMembers(item, one))

const members = {
  genders: ['listsex', items],
  certificateTypes: ['listCardType', items],
  birthPlaces: ['listCountry', items],
} as const

export type IdentifyDropdownItemModel = Readonly<ValuesOf<typeof item>>
/** The options in the form that verifies an identity. */
export type IdentifyDropdownModel = Readonly<ValuesOf<typeof members>>

export const toIdentifyDropdown = (json: unknown): IdentifyDropdownModel => readMembers(members, json)
