/*
 * Builds the address of a server page from the match, the language and the theme, and shows it
 * inside the match page.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import { WebPage } from '#/ui/web/router.tsx'

/** A web page with all figures of a match. */
export function BasketballMatchDetailStatisticWidget() {
  const { matchId } = useMatchPage()
  const language = useSubject(useService(IAppService).languageType)
  // Both the language and the theme are subscribed to, so a change of either gives a new address.
  const url = getMarkUri(HttpRequestUrlType.api, '/basketball/techcount', {
    scheduleid: matchId,
    lang: language,
    from: 1,
    mode: useSubject(isDarkMode) ? 2 : 1,
  })
  // The key makes React replace the whole page when the address changes, instead of handing the
  // new address to the one already mounted.
  return <WebPage key={url} url={url} isNoAppBar isPart />
}
