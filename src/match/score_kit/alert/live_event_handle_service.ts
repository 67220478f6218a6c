import type { IdModel } from '#/core/contract/id_model.ts'
import type { LiveEventModel } from '#/core/live/live_event_model.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import {
  filterScheduleList,
  keepLeagues,
  readScheduleFilter,
} from '#/match/score_kit/live/schedule_filter.ts'
import type { LiveSettingModel } from '#/match/score_kit/setting/live_setting_service.ts'
import type { ScoreSchedule, SportList } from '#/match/score_kit/sport_list.ts'

export type ScoreEvent<S extends ScoreSchedule = ScoreSchedule> = LiveEventModel<S, IdModel, unknown>

/** The latest events stay for a while and reach whoever begins to listen: a page that opens anew must not repeat them. */
const told = new WeakSet<readonly ScoreEvent[]>()

/** Tells of what happens in the matches that the user wants to hear of. */
export class LiveEventHandleService<S extends ScoreSchedule, Setting extends LiveSettingModel> {
  private readonly sport: SportList<S, Setting>
  private readonly storage: IStorage

  constructor(sport: SportList<S, Setting>, storage: IStorage) {
    this.sport = sport
    this.storage = storage
  }

  /** Gives the function that ends it. */
  handle(): () => void {
    const { live, liveSetting } = this.sport.services()
    const subscription = live.liveEventListController.subscribe((events) => {
      if (told.has(events)) return
      told.add(events)
      const wanted = this.wantedOf(events)
      if (wanted.length > 0) this.sport.alert(wanted, liveSetting.settingController.value)
    })
    return () => subscription.unsubscribe()
  }

  /** Those of followed matches, and of the list that is shown if the user wants it so. */
  private wantedOf(events: readonly ScoreEvent<S>[]): readonly ScoreEvent<S>[] {
    const { live, liveSetting, follow, selectedLeagues } = this.sport.services()
    const followedIds = follow.allFollowedScheduleIdsController.value ?? []
    const isOnlyFollowed = liveSetting.settingController.value.isOnlyReminderFollowedMatch
    const listType = live.scheduleListTypeController.value

    const isListed = ({ schedule }: ScoreEvent<S>) => {
      if (!live.scheduleOf(schedule.match.id)) return false
      const leagues = selectedLeagues.leagueListController.value
      const ofType = listType === this.sport.customListType ? keepLeagues([schedule], leagues) : [schedule]
      const filter = readScheduleFilter(this.storage, this.sport.filterStorageKey(listType))
      return filterScheduleList(ofType, filter).length > 0
    }
    return events.filter((event) => {
      if (event.isExpired) return false
      return followedIds.includes(event.schedule.match.id) || (!isOnlyFollowed && isListed(event))
    })
  }
}
