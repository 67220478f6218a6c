import { readMembers, type ValuesOf, writeMembers } from '#/core/json/json_members.ts'
import { integer, number, text } from '#/core/json/read_json.ts'

const members = {
  type: ['Type', integer],
  winRate: number,
  bonus: integer,
  bonusRate: number,
  bonusRank: text,
  winRank: text,
} as const

/** How a user did in the prediction game during a week, a month or a season. */
export type UserRank = ValuesOf<typeof members>

const none = 'null'

export const UserRank = {
  /** For a period without predictions the servers send the text "null" or an empty object. */
  fromJson(json: unknown): UserRank | undefined {
    const isNone =
      json === none || json === '{}' || (json instanceof Object && Object.keys(json).length === 0)
    return isNone ? undefined : readMembers(members, json)
  },
  toJson: (rank: UserRank | undefined): unknown => (rank ? writeMembers(members, rank) : none),
}
