import { fields, integer, type Read, text } from '#/core/json/read_json.ts'

/** The paths of the teams' pictures; an empty one is none. */
export interface BasketballTeamImageModel {
  readonly gTeamICon: string
  readonly hTeamIcon: string
}

export const BasketballTeamImageModel: { fromJson: Read<BasketballTeamImageModel> } = {
  fromJson(json) {
    const { ScheduleID, guestTeamID, hometeamID, sclassID, GTeamICon, HTeamIcon } = fields(json)
    // Without them the reply is about no match.
    for (const id of [ScheduleID, guestTeamID, hometeamID, sclassID]) integer(id)
    return { gTeamICon: text(GTeamICon), hTeamIcon: text(HTeamIcon) }
  },
}
