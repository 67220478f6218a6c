import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { MatchProcessWidget } from '#/match_detail/live/match_process_widget.tsx'
import type { MatchSection } from '#/match_detail/sections/match_sections.tsx'
import { basketballSectionTexts } from '#/match_detail_basketball/intl/basketball_section_texts.ts'

const height = 110

/** The section with a chart of the lead during the match. A web page of the servers draws it for every match. */
export function useProcessSection(matchId: number): MatchSection {
  const { maDeBaNowMatchProcessTitle } = useTexts(basketballSectionTexts)
  const address = getMarkUri(HttpRequestUrlType.txt, '/api3/bskattackdetail.aspx', {
    id: matchId,
    fromKind: 1,
  })
  return {
    hasData: true,
    body: <MatchProcessWidget address={address} height={height} title={maDeBaNowMatchProcessTitle.trim()} />,
  }
}
