/*
 * Lists the tabs of a team's page and finds their titles by key, so `Schedule` reads
 * `maDeTeamHomePageMenuOfSchedule`.
 */
import { currentTexts } from '#/core/intl/texts.ts'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'

/** The tabs of a team's page. */
export enum TeamMenuType {
  information = 'Information',
  schedule = 'Schedule',
  lineup = 'Lineup',
  transfer = 'Transfer',
}

export namespace TeamMenuType {
  export const text = (type: TeamMenuType): string => currentTexts(teamTexts)[`maDeTeamHomePageMenuOf${type}`]
}
