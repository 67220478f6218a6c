/*
 * Turns the followed matches, the pins, the sort setting and the last failure into a single state
 * for the screen. Whenever one of these sources changes, `shape` works the state out afresh from
 * their current values. `refreshLoad` only starts a load and reports how it ended; new rows arrive
 * through the subjects of the follow service. The constructor itself starts no load.
 */
import { distinctUntilChanged, firstValueFrom, merge, of, Subscription, skip, switchMap, timeout } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Empty, EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import { stickWith } from '#/match/service/match_stick_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { sortScheduleList } from '#/match_score/live/sort_schedule_list.ts'
import type { ScoreServices } from '#/match_score/score_services.ts'
import type { SportList } from '#/match_score/sport_list.ts'

/**
 * If no new live list comes within this time after a change of language, the followed matches are
 * loaded anyway.
 */
const longestListWaitMs = 3000

/** The followed matches that are still active, sorted like the score lists. */
export class FollowedMatchesBloc<S extends SportSchedule = SportSchedule> implements IDispose {
  readonly emptyState: SeededSubject<EmptyState<readonly S[]>>
  /** The failure of the last load. If there is one, the shown matches may be out of date. */
  readonly loadFailure: ValueSubject<unknown>
  private readonly sport: SportList<S>
  private readonly services: ScoreServices<S>
  private readonly subscriptions = new Subscription()

  constructor(sport: SportList<S>, services: ScoreServices<S>, appService: IAppService) {
    this.sport = sport
    this.services = services
    // This must come after the two assignments above, because `shape` reads both fields.
    this.emptyState = new ValueSubject(this.shape())
    const { follow, stick, liveSetting, live } = this.services
    // This is the subject of the follow service itself, so `dispose` doesn't close it.
    this.loadFailure = follow.loadFailureController
    this.subscriptions.add(
      merge(
        follow.followedScheduleListController,
        follow.loadFailureController,
        stick.stickedScheduleIdsController,
        liveSetting.settingController,
      ).subscribe(() => this.emptyState.next(this.shape())),
    )
    // The first language is skipped, as it isn't a change. If the language changes again during
    // the wait, `switchMap` drops the old wait, so quick changes lead to one load.
    this.subscriptions.add(
      // After a change of language, wait for the new live list: the followed matches take their names from it.
      appService.languageType
        .pipe(
          distinctUntilChanged(),
          skip(1),
          switchMap(() =>
            firstValueFrom(
              live.scheduleListController.pipe(
                skip(1),
                timeout({ first: longestListWaitMs, with: () => of(undefined) }),
              ),
            ),
          ),
        )
        .subscribe(() => this.refreshLoad()),
    )
  }

  /**
   * A failed load gives a `Failure` instead of a rejected promise, after `onError` has received
   * the error.
   */
  async refreshLoad(onError?: OnLoadError): Promise<Result> {
    // Only a failure screen gives way to the loading state; rows that are already shown stay
    // during the load.
    if (this.emptyState.value instanceof EmptyFailure) this.emptyState.next(new EmptyLoading())
    try {
      await this.services.follow.loadData()
      return new Success()
    } catch (error) {
      onError?.(error)
      return Failure.from(error)
    }
  }

  dispose(): void {
    // Unsubscribing comes first, so that no source can push a state into the closed subject.
    this.subscriptions.unsubscribe()
    this.emptyState.close()
  }

  /**
   * The order of the checks matters: a failure without rows has to be caught first, or it would
   * look like endless loading or like an empty list. With rows, the failure is left to
   * `loadFailure`.
   */
  private shape(): EmptyState<readonly S[]> {
    const { follow, stick, liveSetting } = this.services
    const followed = follow.followedScheduleListController.value
    const failure = follow.loadFailureController.value
    if (!followed?.length && failure) return new EmptyFailure(FailureExt.explain(failure))
    if (!followed) return new EmptyLoading()
    if (followed.length === 0) return new Empty()
    const { scheduleListSortType } = liveSetting.settingController.value
    // Kept as a function because `stickWith` needs it too. With match 3 pinned, the order 1, 2, 3
    // becomes 3, 1, 2.
    const sort = (schedules: readonly S[]) =>
      sortScheduleList(schedules, scheduleListSortType, this.sport.statusRank)
    return new HasContent(stickWith(sort(followed), stick.stickedScheduleIdsController.value, sort))
  }
}
