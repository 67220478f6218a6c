import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { SportsType } from '#/core/type/sports_type.ts'

/** Where the picture of a team lies, for `TeamPicture`: each sport has a server of its own. Empty for a team without one. */
export const teamPictureAddress = (sportsType: SportsType, path = ''): string =>
  path &&
  UrlExt.fillWith(
    path,
    url(sportsType === SportsType.football ? HttpRequestUrlType.info : HttpRequestUrlType.nba),
  )
