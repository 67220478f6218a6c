import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { MatchDetailVip } from '#/pages/wallet.ts'
import { UnfinishedPage } from '#/ui/view_kit/load_state/unfinished_page.tsx'

/** What members see of a match. Whoever is none is offered the membership. */
export const VipMatchView = (_: ArgumentsOf<typeof MatchDetailVip>) => <UnfinishedPage />
