/*
 * Fits the shared floating score view to football. `parts` supplies the services, the status and
 * score helpers and the component for the match state; the exported component adds the match of
 * the floating window.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { FootballScoreHelper } from '#/match/helper/score_helper.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballLiveService } from '#/match/service/live_service_keys.ts'
import { IMatchFootballRemoteService } from '#/match/service/schedule_remote_service.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { type FloatingScoreParts, FloatingScoreView } from '#/match_score/floating/floating_score_view.tsx'
import { FootballMatchState } from '#/match_score_football/view/score/football_match_state.tsx'
import type { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'

/**
 * Built once for the module, so the view gets the same object, and the same `State` component, at
 * each render. A `State` created during rendering would be mounted anew each time.
 */
const parts: FloatingScoreParts<FootballScheduleModel> = {
  liveService: FootballLiveService,
  remoteService: IMatchFootballRemoteService,
  interrupted: FootballMatchStatus.interrupt,
  pictureServer: HttpRequestUrlType.info,
  getValidScore: FootballScoreHelper.getValidScore,
  statusColor: FootballMatchStatusHelper.color,
  // The status comes from the window's match, the start time from the schedule. Without a schedule
  // the start time is `undefined`.
  State: ({ match, schedule }) => (
    <FootballMatchState
      match={{ status: match.matchStatus, actualStartTime: schedule?.match.actualStartTime }}
    />
  ),
}

export const FootballFloatingScore = ({ match }: { match: FloatingWindowMatchModel }) => (
  <FloatingScoreView match={match} parts={parts} />
)
