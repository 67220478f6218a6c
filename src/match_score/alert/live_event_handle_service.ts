import { firstValueFrom } from 'rxjs'
import type { IdModel } from '#/core/contract/id_model.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { wait } from '#/framework/vq/wait.ts'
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

type AlertServices<S extends SportSchedule> = Pick<
  ScoreServices<S>,
  'live' | 'liveSetting' | 'follow' | 'selectedLeagues'
>

/**
 * By this time the first list has loaded, so that the database with the followed matches doesn't slow it down. Events
 * stay longer than this, so none is missed.
 */
const startAfterMs = 2000

/** Call this when the app starts. The alerts last as long as it runs, whatever page is open. */
export async function startAlerts<S extends SportSchedule>(
  it: ObjectContainer,
  sport: SportList<S>,
): Promise<void> {
  await wait(startAfterMs)
  const services = {
    live: it.getRequired(sport.live),
    liveSetting: it.getRequired(sport.liveSetting),
    follow: it.getRequired(sport.follow),
    selectedLeagues: it.getRequired(sport.selectedLeagues),
  }
  await firstValueFrom(services.follow.allFollowedScheduleIdsController)
  new LiveEventHandleService(sport, services, it.getRequired(IStorage)).handle()
}

/** Alerts the user to events, such as goals, in the matches that they want to hear about. */
export class LiveEventHandleService<S extends SportSchedule> {
  private readonly sport: SportList<S>
  private readonly services: AlertServices<S>
  private readonly storage: IStorage
  /** An event stays in the list for a few seconds, so it is emitted again with later events. */
  private readonly told = new WeakSet<ScoreEvent<S>>()

  constructor(sport: SportList<S>, services: AlertServices<S>, storage: IStorage) {
    this.sport = sport
    this.services = services
    this.storage = storage
  }

  handle(): void {
    const { live, liveSetting } = this.services
    live.liveEventListController.subscribe((events) => {
      const fresh = events.filter((event) => !this.told.has(event) && !event.isExpired)
      for (const event of fresh) this.told.add(event)
      const wanted = this.wantedOf(fresh)
      if (wanted.length > 0) this.sport.alert(wanted, liveSetting.settingController.value)
    })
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
