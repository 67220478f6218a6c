import { filter, merge, type Subscription, skip } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { ISportsService } from '#/core/contract/sports_service.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import type { IScheduleRemoteService } from '#/match/service/schedule_remote_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { ScoreLiveService } from '#/match_score/score_services.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import type { FloatingWindowMatchModel } from '#/ui/view/floating_window/floating_window_model.ts'

const refreshIntervalMs = 30_000

interface FloatingScore<S> {
  readonly match: FloatingWindowMatchModel
  /** Whether the score can be shown, because the match was found at least once or is over. */
  readonly isLoaded: boolean
  /** The match as it was last found. */
  readonly schedule?: S
}

export interface FloatingScoreOptions<S extends SportSchedule> {
  appService: IAppService
  sportsService: ISportsService
  logger: ILogger
  liveService: Pick<
    ScoreLiveService<S>,
    'freshScheduleOf' | 'scheduleListController' | 'liveEventListController'
  >
  remoteService: IScheduleRemoteService<S>
  /** The status of an interrupted match. Unlike other matches that have stopped, it may go on. */
  interrupted: number
}

/**
 * Keeps the match of a floating window up to date, in the bloc and in the window itself. When the window opens and at
 * each return to the app, it looks the match up whatever the status: a result can be corrected, and a postponed match
 * can begin.
 */
export class FloatingScoreBloc<S extends SportSchedule> implements IDispose {
  readonly score: SeededSubject<FloatingScore<S>>
  private readonly options: FloatingScoreOptions<S>
  private readonly refreshes: Loop
  private readonly subscription: Subscription
  private isNew = true

  constructor(match: FloatingWindowMatchModel, options: FloatingScoreOptions<S>) {
    this.options = options
    this.score = new ValueSubject({ match, isLoaded: !this.canChange(match) })
    this.refreshes = new Loop(
      options.logger,
      () => refreshIntervalMs,
      (isReturn) => this.refresh(isReturn),
    )
    this.refreshes.wake()
    const { scheduleListController, liveEventListController } = options.liveService
    const isOwn = ({ schedule }: { schedule: S }) => schedule.match.id === match.scheduleId
    this.subscription = merge(
      // The first refresh already reads the current list.
      scheduleListController.pipe(skip(scheduleListController.hasValue ? 1 : 0)),
      liveEventListController.pipe(filter((events) => events.some(isOwn))),
    ).subscribe(() => this.refreshes.wake())
  }

  dispose(): void {
    this.refreshes.dispose()
    this.subscription.unsubscribe()
    this.options.remoteService.dispose()
    this.score.close()
  }

  private canChange({ matchStatus }: FloatingWindowMatchModel): boolean {
    return !isOver(matchStatus) || matchStatus === this.options.interrupted
  }

  private async refresh(isReturn: boolean): Promise<void> {
    const mustAsk = this.isNew || isReturn || this.canChange(this.score.value.match)
    this.isNew = false
    const schedule = this.findLive() ?? (mustAsk ? await this.fetch() : undefined)
    if (!schedule || this.score.closed) return
    const { status, matchTime, homeScore, awayScore } = schedule.match
    const { match: last } = this.score.value
    const match = {
      ...last,
      matchStatus: status,
      matchTime,
      homeScore: homeScore ?? last.homeScore,
      awayScore: awayScore ?? last.awayScore,
    }
    this.score.next({ match, isLoaded: true, schedule })
    FloatingWindowHelper.updateMatch(match)
  }

  /** Finds the match in the live list, which is only up to date while its sport is shown. */
  private findLive(): S | undefined {
    const { sportsService, liveService } = this.options
    const { sportsType, scheduleId } = this.score.value.match
    if (sportsService.currentSportsType.value !== sportsType) return undefined
    return liveService.freshScheduleOf(scheduleId)
  }

  private async fetch(): Promise<S | undefined> {
    const { appService, remoteService } = this.options
    const language = appService.languageType.value
    if (language === undefined) return undefined
    const { scheduleId } = this.score.value.match
    const result = await remoteService.getScheduleList(language, [scheduleId])
    if (!(result instanceof Success)) return undefined
    return result.data.schedules.find(({ match }) => match.id === scheduleId)
  }
}
