/*
 * Turns the two teams of a basketball match header into the `Team` shape that the scoreboard uses,
 * keyed by side. Both sides go through one converter, which builds the picture address from the
 * logo for basketball.
 */
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import type { Team } from '#/match_detail/scoreboard/team.ts'
import type {
  BasketballMatchDetailHeaderModel,
  BasketballMatchDetailHeaderTeamModel,
} from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { BasketballTeamMain } from '#/pages/match_detail_basketball.ts'

export const teamPictureUrl = (logo: string): string => teamPictureAddress(SportsType.basketball, logo)

export function useBasketballTeams(header: BasketballMatchDetailHeaderModel): Record<'home' | 'away', Team> {
  const { isOpenTeamHomepage } = useOpenControl()
  // `page` stays undefined while team pages are switched off, and also for a team whose id is 0.
  const teamOf = ({ teamId, name, orderName, logo }: BasketballMatchDetailHeaderTeamModel): Team => ({
    name,
    place: orderName,
    picture: teamPictureUrl(logo),
    page: isOpenTeamHomepage && teamId ? new BasketballTeamMain({ teamId }) : undefined,
  })
  return { home: teamOf(header.homeTeam), away: teamOf(header.awayTeam) }
}
