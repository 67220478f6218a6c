/*
 * Draws a match as one line of names, logos and scores that a `FloatingScoreBloc` keeps current.
 * The `match` prop is only the starting point: after that, the line is drawn from `bloc.score`.
 * Until that score is loaded, the centre reads 'VS'. Then status 0 gets a countdown to the start,
 * and any other status is left to the `State` of the sport.
 */
import type { ReactNode } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import type { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ServiceKey } from '#/framework/vq/object_container.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { FloatingScoreBloc } from '#/match_score/floating/floating_score_bloc.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { ScoreLiveService } from '#/match_score/score_services.ts'
import type { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'
import styles from './floating_score_view.module.css'

/** What a sport provides for its floating scores. */
export interface FloatingScoreParts<S extends SportSchedule> {
  readonly liveService: ServiceKey<ScoreLiveService<S>>
  readonly remoteService: ServiceKey<IScheduleRemoteService<S>>
  /**
   * Handed on to the bloc, which goes on asking the server about a match in this status even if
   * the status counts as over.
   */
  readonly interrupted: number
  /** The server that has the pictures of the teams. */
  readonly pictureServer: HttpRequestUrlType
  /**
   * Decides whether a score appears at all: `undefined` hides it, while 0 is drawn like any other
   * number.
   */
  getValidScore(score: number | undefined, status: number): number | undefined
  /**
   * Colours both scores. With `undefined`, no inline colour is set and the stylesheet decides.
   */
  statusColor(status: number): string | undefined
  /** Shows the progress of a match that has begun. `schedule` is absent until the match has been found. */
  State(props: { match: FloatingWindowMatchModel; schedule?: S }): ReactNode
}

interface Props<S extends SportSchedule> {
  /** The match as it was when the window opened. */
  match: FloatingWindowMatchModel
  parts: FloatingScoreParts<S>
}

/** The two teams of a match in one line, with the score between them. */
export function FloatingScoreView<S extends SportSchedule>({ match: initial, parts }: Props<S>) {
  // The bloc disposes the remote service it gets here together with itself, but leaves the other
  // services running.
  const bloc = useBloc(
    (it) =>
      new FloatingScoreBloc(initial, {
        appService: it.getRequired(IAppService),
        sportsService: it.getRequired(ISportsService),
        logger: it.getRequired(ILogger),
        liveService: it.getRequired(parts.liveService),
        remoteService: it.getRequired(parts.remoteService),
        interrupted: parts.interrupted,
      }),
  )
  const { match, isLoaded, schedule } = useSubject(bloc.score)
  const { State } = parts
  // Without a path the span is still drawn and only the picture is left out. A path is completed
  // with the address of the sport's picture server.
  const logo = (path: string | undefined) => (
    <span className={styles.logo}>
      {path && <img src={UrlExt.fillWith(path, url(parts.pictureServer))} alt="" />}
    </span>
  )
  // The test is against `undefined`, because a plain truth test would take a score of 0 for a
  // missing one.
  const score = (value: number | undefined) => {
    const valid = parts.getValidScore(value, match.matchStatus)
    return (
      valid !== undefined && (
        <b className={styles.score} style={{ color: parts.statusColor(match.matchStatus) }}>
          {valid}
        </b>
      )
    )
  }
  return (
    <div className={styles.line}>
      <span className={styles.name}>{match.homeName}</span>
      {logo(match.homeLogo)}
      <span className={styles.centre}>
        {isLoaded ? (
          <>
            {score(match.homeScore)}
            <span className={styles.state}>
              {match.matchStatus === 0 ? (
                <Countdown until={match.matchTime} />
              ) : (
                <State match={match} schedule={schedule} />
              )}
            </span>
            {score(match.awayScore)}
          </>
        ) : (
          'VS'
        )}
      </span>
      {logo(match.awayLogo)}
      <span className={styles.name}>{match.awayName}</span>
    </div>
  )
}

function Countdown({ until }: { until: Date }) {
  const { maScTimeUntilStartMatch } = useTexts(matchScoreTexts)
  const left = useClock((now) => {
    // Held at 0, so a match that is past its time but still has status 0 shows 00:00:00 and no
    // negative time.
    const seconds = Math.max(0, Math.floor((until.getTime() - now.getTime()) / 1000))
    // Hours, minutes and seconds: 3725 seconds give 1, 62 % 60 = 2 and 5, shown as 01:02:05. The
    // hours don't wrap after a day, so 90000 seconds are shown as 25:00:00.
    return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
      .map((part) => String(part).padStart(2, '0'))
      .join(':')
  })
  return (
    <>
      {maScTimeUntilStartMatch}
      <span>{left}</span>
    </>
  )
}
