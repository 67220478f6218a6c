import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { anyText } from '#/member/model/identify_dropdown_model.ts'

const members = {
  idNumType: anyText,
  /** The name of the certificate's type. */
  idType: ['IdType', anyText],
  handset: ['Handset', anyText],
  idNumber: ['IdNumber', anyText],
  realName: ['RealName', anyText],
  countryCode: ['CountryCode', anyText],
  /** The country in which the user was born. */
  country: ['Country', anyText],
  birthday: ['Birthday', anyText],
  sex: ['Sex', anyText],
} as const

/** The user's verified identity. Parts of it are hidden. */
export type IdentifyBoundModel = Readonly<ValuesOf<typeof members>>

export const toIdentifyBound = (json: unknown): IdentifyBoundModel => readMembers(members, json)
