import { MatchDetailsTopicWidget } from '#/forum/topic_list/match_details_topic_widget.tsx'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { MatchDetailsTopic } from '#/pages/forum.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

/** The topics about a match: in the match's page, or on a page of their own. */
export function MatchDetailsTopicView(match: ArgumentsOf<typeof MatchDetailsTopic>) {
  const topics = <MatchDetailsTopicWidget {...match} />
  return useIsEmbedded() ? topics : <PageFrame>{topics}</PageFrame>
}
