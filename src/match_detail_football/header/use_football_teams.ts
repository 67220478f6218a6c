/*
 * Turns the two sides of a match header into the Team values that the score views show. Names,
 * places and pictures come from the header, while the match id and the switch for team pages come
 * from hooks.
 */
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import type { Team } from '#/match_detail/scoreboard/team.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { FootballTeamHomePage } from '#/pages/match_detail_football.ts'

/**
 * The path of a team's picture. Headers give only the file's name, or a whole address for pictures that lie elsewhere.
 */
export const teamPicturePath = (logo: string | undefined): string | undefined =>
  logo ? UrlExt.fillWith(logo, '/image/team') : undefined

/**
 * Completes the logo in two steps, first with the picture folder and then with the info server's
 * address. Without a logo the result is empty text, not undefined.
 */
export function teamPictureUrl(logo: string | undefined): string {
  const path = teamPicturePath(logo)
  return path ? UrlExt.fillWith(path, url(HttpRequestUrlType.info)) : ''
}

/**
 * This calls hooks, so use it only at the top level of a component.
 */
export function useFootballTeams(header: MatchBaseModel): Record<'home' | 'away', Team> {
  const { matchId } = useMatchPage()
  const { isOpenTeamHomepage } = useOpenControl()
  const teamOf = (side: 'home' | 'away'): Team => {
    // A missing id or an id of 0 leaves the team without a page, even when team pages are switched
    // on.
    const teamId = header[`${side}TeamId`]
    return {
      name: header[`${side}Name`],
      place: header[`${side}NameSuffix`],
      picture: teamPictureUrl(header[`${side}Logo`]),
      page: isOpenTeamHomepage && teamId ? new FootballTeamHomePage({ teamId, matchId }) : undefined,
    }
  }
  return { home: teamOf('home'), away: teamOf('away') }
}
