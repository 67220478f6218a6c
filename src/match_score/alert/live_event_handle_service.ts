import type { IdModel } from '#/core/contract/id_model.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import type { LiveEventModel } from '#/match/live/live_event_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { filterScheduleList, keepLeagues, readScheduleFilter } from '#/match_score/live/schedule_filter.ts'
import type { ScoreServices } from '#/match_score/score_services.ts'
import type { SportList } from '#/match_score/sport_list.ts'

export type ScoreEvent<S extends SportSchedule = SportSchedule, ChangeType = string> = LiveEventModel<
  S,
  IdModel,
  ChangeType
>

/**
 * The events that the user has been alerted to. An event stays in the list for a few seconds, so it is emitted again
 * with later events, and to a page that is opened again.
 */
const told = new WeakSet<ScoreEvent>()

/** Alerts the user to events, such as goals, in the matches that they want to hear about. */
export class LiveEventHandleService<S extends SportSchedule> {
  private readonly sport: SportList<S>
  private readonly services: ScoreServices<S>
  private readonly storage: IStorage

  constructor(sport: SportList<S>, services: ScoreServices<S>, storage: IStorage) {
    this.sport = sport
    this.services = services
    this.storage = storage
  }

  /** Starts the alerts. Returns a function that stops them. */
  handle(): () => void {
    const { live, liveSetting } = this.services
    const subscription = live.liveEventListController.subscribe((events) => {
      const fresh = events.filter((event) => !told.has(event) && !event.isExpired)
      for (const event of fresh) told.add(event)
      const wanted = this.wantedOf(fresh)
      if (wanted.length > 0) this.sport.alert(wanted, liveSetting.settingController.value)
    })
    return () => subscription.unsubscribe()
  }

  /** The events of followed matches. If the user wants it, also those of all matches in the current list. */
  private wantedOf(events: readonly ScoreEvent<S>[]): readonly ScoreEvent<S>[] {
    const { liveSetting, follow } = this.services
    const followedIds = new Set(follow.allFollowedScheduleIdsController.value)
    const { isOnlyReminderFollowedMatch } = liveSetting.settingController.value
    const listed = new Set(isOnlyReminderFollowedMatch ? [] : this.listedOf(events))
    return events.filter(({ schedule }) => followedIds.has(schedule.match.id) || listed.has(schedule))
  }

  private listedOf(events: readonly ScoreEvent<S>[]): readonly S[] {
    const { live, selectedLeagues } = this.services
    const listType = live.scheduleListTypeController.value
    const present = events.map(({ schedule }) => schedule).filter(({ match }) => live.scheduleOf(match.id))
    const ofType =
      listType === this.sport.customListType
        ? keepLeagues(present, selectedLeagues.leagueListController.value)
        : present
    const { filterKinds } = this.sport
    const filter = readScheduleFilter(this.storage, this.sport.filterStorageKey(listType), filterKinds)
    return filterScheduleList(ofType, filter, filterKinds)
  }
}
