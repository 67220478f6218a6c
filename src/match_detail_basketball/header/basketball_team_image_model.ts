import { fields, integer, type Read, text } from '#/core/json/read_json.ts'

/** The paths of the teams' pictures. An empty path means that there is no picture. */
export interface BasketballTeamImageModel {
  readonly gTeamICon: string
  readonly hTeamIcon: string
}

export const BasketballTeamImageModel: { fromJson: Read<BasketballTeamImageModel> } = {
  fromJson(json) {
    const { ScheduleID, guestTeamID, hometeamID, sclassID, GTeamICon, HTeamIcon } = fields(json)
    // A reply without these ids isn't about a match, so reading it must fail.
    for (const id of [ScheduleID, guestTeamID, hometeamID, sclassID]) integer(id)
    return { gTeamICon: text(GTeamICon), hTeamIcon: text(HTeamIcon) }
  },
}
