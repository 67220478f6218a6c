import {
  integer,
  number,
  readMembers,
  text,
  type ValuesOf,
  writeMembers,
} from '#/account/model/json_members.ts'

const members = {
  type: ['Type', integer],
  winRate: ['winRate', number],
  bonus: ['bonus', integer],
  bonusRate: ['bonusRate', number],
  bonusRank: ['bonusRank', text],
  winRank: ['winRank', text],
} as const

/** How a user did in the prediction game over a week, a month or a season. */
export type UserRank = ValuesOf<typeof members>

const none = 'null'

export const UserRank = {
  /** The servers send the text "null" or an empty object for a period without predictions. */
  fromJson(json: unknown): UserRank | undefined {
    const isNone =
      json === none || json === '{}' || (json instanceof Object && Object.keys(json).length === 0)
    return isNone ? undefined : readMembers(members, json)
  },
  toJson: (rank: UserRank | undefined): unknown => (rank ? writeMembers(members, rank) : none),
}
