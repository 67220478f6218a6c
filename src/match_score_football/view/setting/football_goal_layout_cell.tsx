/*
 * Binds the shared goal layout cell to the football live settings and reports each choice with the
 * chosen mode. The hook sits in the props, where it still runs at every render, as React requires.
 */
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { GoalLayoutCell } from '#/match_score/setting/goal_layout_cell.tsx'
import { IFootballLiveSettingService } from '#/match_score_football/service/service_keys.ts'

const layoutChanged = '114'

export const FootballGoalLayoutCell = ({ title }: { title?: string }) => (
  <GoalLayoutCell
    title={title}
    service={useService(IFootballLiveSettingService)}
    onChosen={(isVerticalMode) => UmengEventHelper.addEventString(layoutChanged, { isVerticalMode })}
  />
)
