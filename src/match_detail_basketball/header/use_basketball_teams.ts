import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import type { Team } from '#/match_detail/scoreboard/team.ts'
import type {
  BasketballMatchDetailHeaderModel,
  BasketballMatchDetailHeaderTeamModel,
} from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { BasketballTeamMain } from '#/pages/match_detail_basketball.ts'

export const teamPictureUrl = (logo: string): string =>
  logo && UrlExt.fillWith(logo, url(HttpRequestUrlType.nba))

export function useBasketballTeams(header: BasketballMatchDetailHeaderModel): Record<'home' | 'away', Team> {
  const { isOpenTeamHomepage } = useOpenControl()
  const teamOf = ({ teamId, name, orderName, logo }: BasketballMatchDetailHeaderTeamModel): Team => ({
    name,
    place: orderName,
    picture: teamPictureUrl(logo),
    page: isOpenTeamHomepage && teamId ? new BasketballTeamMain({ teamId }) : undefined,
  })
  return { home: teamOf(header.homeTeam), away: teamOf(header.awayTeam) }
}
