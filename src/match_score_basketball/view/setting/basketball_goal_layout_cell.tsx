/*
 * Shows the shared goal layout setting, bound to basketball's live settings by their key in the
 * container.
 */
import { useService } from '#/framework/vq/use_service.ts'
import { GoalLayoutCell } from '#/match_score/setting/goal_layout_cell.tsx'
import { IBasketballLiveSettingService } from '#/match_score_basketball/service/service_keys.ts'

export const BasketballGoalLayoutCell = ({ title }: { title?: string }) => (
  <GoalLayoutCell title={title} service={useService(IBasketballLiveSettingService)} />
)
