import type { IStorage } from '#/framework/vq/storage.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { ScoreSchedule } from '#/match_score/sport_list.ts'

interface IdsFilter {
  /** Absent after the day's list has been replaced by the next one. */
  readonly ids?: readonly number[]
}

/** What a list is narrowed to: one of these kinds at a time. Basketball has leagues only. */
export interface ScheduleFilterSelectedModel {
  /** The day's list that it was chosen for. */
  readonly scheduleListId?: string | null
  readonly leagueFilter?: IdsFilter | null
  readonly countryFilter?: IdsFilter | null
  readonly oddsFilter?: {
    readonly letGoalValues: readonly (number | null)[]
    readonly overUnderValues: readonly (number | null)[]
    readonly scheduleIds: readonly number[]
  } | null
  readonly conditionFilter?: {
    readonly rowTitle: string
    readonly optionTitle: string
    readonly scheduleIds: readonly number[]
  } | null
}

/** The ids that were chosen, and where a match has its own. */
function choiceOf(filter: ScheduleFilterSelectedModel | undefined) {
  const kinds = [
    [filter?.leagueFilter?.ids, ({ league }: ScoreSchedule) => league.id],
    [filter?.countryFilter?.ids, ({ match }: ScoreSchedule) => match.countryId],
    [filter?.oddsFilter?.scheduleIds, ({ match }: ScoreSchedule) => match.id],
    [filter?.conditionFilter?.scheduleIds, ({ match }: ScoreSchedule) => match.id],
  ] as const
  const [ids = [], idOf] = kinds.find(([ids]) => ids && ids.length > 0) ?? []
  return { ids, idOf }
}

/** The filter that the phone has for a list type; none when it can't be read. */
export function readScheduleFilter(
  storage: IStorage,
  storageKey: string,
): ScheduleFilterSelectedModel | undefined {
  try {
    const stored = storage.getJsonObject(storageKey) as ScheduleFilterSelectedModel | undefined
    return Array.isArray(choiceOf(stored).ids) ? stored : undefined
  } catch {
    return undefined
  }
}

/** An empty choice hides nothing. */
export function filterScheduleList<S extends ScoreSchedule>(
  schedules: readonly S[],
  filter: ScheduleFilterSelectedModel | undefined,
): readonly S[] {
  const { ids, idOf } = choiceOf(filter)
  if (!idOf) return schedules
  const chosen = new Set<number | undefined>(ids)
  return schedules.filter((schedule) => chosen.has(idOf(schedule)))
}

export function keepLeagues<S extends ScoreSchedule>(
  schedules: readonly S[],
  leagues: readonly LeagueModel[],
): readonly S[] {
  const ids = new Set(leagues.map(({ id }) => id))
  return schedules.filter(({ league }) => ids.has(league.id))
}

/** For the next day's list: leagues and countries are chosen anew, the ids of matches mean nothing any more. */
export function toNextDay(
  { leagueFilter, countryFilter }: ScheduleFilterSelectedModel,
  scheduleListId: string,
): ScheduleFilterSelectedModel | undefined {
  if (leagueFilter) return { scheduleListId, leagueFilter: {} }
  return countryFilter ? { scheduleListId, countryFilter: {} } : undefined
}
