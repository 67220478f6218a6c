import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { publishNews } from '#/match_detail/live/keep_same.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import {
  type GoalMissEvent,
  toGoalMissEvent,
} from '#/match_detail_football/live/statistics/goal_miss_event.ts'
import {
  type HalfFullStatisticModel,
  toHalfFullStatisticModel,
} from '#/match_detail_football/live/statistics/half_full_statistic_model.ts'
import {
  type TeamFormModel,
  type TechStatModel,
  toTeamForm,
  toTechStatModel,
} from '#/match_detail_football/live/statistics/tech_stat_model.ts'
import type { VqAirLiveFull } from '#/match_detail_football/protos/live_pb.ts'

const listOf = <T>(): SeededSubject<readonly T[]> => new ValueSubject<readonly T[]>([])

/** The statistics of both teams, in this match and in earlier ones. */
export class MatchStatistics {
  /** The address of the web page with the chart of the match. It is empty if there is none. */
  readonly processUrl = new ValueSubject('')
  readonly techStat = listOf<TechStatModel>()
  readonly isImportant: KeptChoice<boolean>
  readonly teamForm = listOf<TeamFormModel>()
  readonly goalMiss = listOf<GoalMissEvent>()
  readonly halfFull = listOf<HalfFullStatisticModel>()

  constructor(storage: IStorage) {
    const key = matchStorageKey(footballMatches, 'footballMatchStatisticIsImportantFlag')
    this.isImportant = new KeptChoice(storage, key, false)
  }

  /** Takes the statistics from a reply. What the reply lacks stays as it is. */
  take(reply: VqAirLiveFull): void {
    const { processUrl, techStat, last3TechStat, lastTechStat, jsq, allhalf } = reply
    if (processUrl) publishNews(this.processUrl, processUrl)
    if (techStat) publishNews(this.techStat, techStat.itemList.map(toTechStatModel))
    if (last3TechStat && lastTechStat) publishNews(this.teamForm, toTeamForm(last3TechStat, lastTechStat))
    if (jsq) publishNews(this.goalMiss, jsq.jsqList.map(toGoalMissEvent))
    if (allhalf) publishNews(this.halfFull, allhalf.list.map(toHalfFullStatisticModel))
  }
}
