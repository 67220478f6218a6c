/*
 * Fills the shared floating score window with what is specific to basketball. The parts object
 * names the live and remote services, the status that counts as interrupted, the picture server
 * and the helpers for scores and colours. FloatingScoreView gets these parts together with the
 * match and draws the window.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { BasketballScoreHelper } from '#/match/helper/score_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballLiveService } from '#/match/service/live_service_keys.ts'
import { IMatchBasketballRemoteService } from '#/match/service/schedule_remote_service.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { type FloatingScoreParts, FloatingScoreView } from '#/match_score/floating/floating_score_view.tsx'
import type { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'
import styles from './basketball_floating_score.module.css'

/**
 * A constant of the module, so all floating windows share it and it must hold no state of a single
 * match.
 */
const parts: FloatingScoreParts<BasketballScheduleModel> = {
  liveService: BasketballLiveService,
  remoteService: IMatchBasketballRemoteService,
  interrupted: BasketballMatchStatus.interrupt,
  pictureServer: HttpRequestUrlType.nba,
  getValidScore: BasketballScoreHelper.getValidScore,
  statusColor: BasketballMatchStatusHelper.color,
  // The status comes from the window's match, but the clock comes from the schedule, which may be
  // absent. The clock shows only while the match is playing and the schedule has a non-empty time,
  // so at a break just the status is left.
  State({ match: { matchStatus, leagueId }, schedule }) {
    const texts = useTexts(basketballTexts)
    return (
      <>
        <span style={{ color: BasketballMatchStatusHelper.color(matchStatus) }}>
          {BasketballMatchStatusHelper.description(texts, matchStatus, leagueId)}
        </span>
        {BasketballMatchStatusHelper.isPlaying(matchStatus) && schedule?.match.remainTimeString && (
          <span className={styles.clock}>{schedule.match.remainTimeString}</span>
        )}
      </>
    )
  },
}

export const BasketballFloatingScore = ({ match }: { match: FloatingWindowMatchModel }) => (
  <FloatingScoreView match={match} parts={parts} />
)
