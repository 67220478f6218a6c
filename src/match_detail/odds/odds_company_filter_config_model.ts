import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { integer, list, orElse, type Read } from '#/core/json/read_json.ts'

const companyIds: Read<readonly number[]> = (json) => list(json).map(integer)
const members = {
  visible: orElse(companyIds, []),
  hidden: orElse(companyIds, []),
}

/** The bookmakers that a list of odds shows, in their order, and those that it hides. It is stored in this form. */
export type OddsCompanyFilterConfigModel = Readonly<ValuesOf<typeof members>>

export const OddsCompanyFilterConfigModel = {
  fromJson: (json: unknown): OddsCompanyFilterConfigModel => readMembers(members, json),
}
