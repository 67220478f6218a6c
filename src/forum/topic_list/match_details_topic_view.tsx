import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { MatchDetailsTopic } from '#/pages/forum.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

export const MatchDetailsTopicView = (_: ArgumentsOf<typeof MatchDetailsTopic>) => <UnfinishedPage />
