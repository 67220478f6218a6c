import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { SportsType } from '#/core/type/sports_type.ts'

/**
 * The address of a team's picture, for `TeamPicture`. Each sport has a server of its own. Empty if the team has no
 * picture.
 */
export const teamPictureAddress = (sportsType: SportsType, path = ''): string =>
  path &&
  UrlExt.fillWith(
    path,
    url(sportsType === SportsType.football ? HttpRequestUrlType.info : HttpRequestUrlType.nba),
  )
