import type { IStorage } from '#/framework/vq/storage.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

export interface IdsFilter {
  /** Absent after the day's list has been replaced by the next one. */
  readonly ids?: readonly number[]
}

/** What a list is narrowed to: leagues, or one of the other kinds that a sport adds. */
export interface ScheduleFilterSelectedModel {
  /** The day's list that it was chosen for. */
  readonly scheduleListId?: string | null
  readonly leagueFilter?: IdsFilter | null
}

/**
 * Where a match has the id that a filter asks for, by the filter's fields. A field holds chosen `ids`, or the
 * `scheduleIds` of the matches that fit.
 */
export type FilterKinds<S extends SportSchedule = SportSchedule> = {
  readonly [field: string]: (schedule: S) => number | undefined
}

type Choices = {
  readonly [field: string]: (IdsFilter & { scheduleIds?: readonly number[] }) | null | undefined
}

export const leagueIdOf = ({ league }: SportSchedule): number => league.id

const choicesOf = (filter: ScheduleFilterSelectedModel | undefined) => ({ ...filter }) as Choices

/** The ids that were chosen, and where a match has its own. */
function choiceOf<S extends SportSchedule>(
  filter: ScheduleFilterSelectedModel | undefined,
  kinds: FilterKinds<S>,
) {
  const choices = choicesOf(filter)
  for (const [field, idOf] of Object.entries(kinds)) {
    const ids = choices[field]?.ids ?? choices[field]?.scheduleIds
    if (ids && ids.length > 0) return { ids, idOf }
  }
  return { ids: [] }
}

/** The filter that the phone has for a list type; none when it can't be read. */
export function readScheduleFilter<F extends ScheduleFilterSelectedModel>(
  storage: IStorage,
  storageKey: string,
  kinds: FilterKinds<never>,
): F | undefined {
  try {
    const stored = storage.getJsonObject(storageKey) as F | undefined
    return Array.isArray(choiceOf(stored, kinds).ids) ? stored : undefined
  } catch {
    return undefined
  }
}

/** An empty choice hides nothing. */
export function filterScheduleList<S extends SportSchedule>(
  schedules: readonly S[],
  filter: ScheduleFilterSelectedModel | undefined,
  kinds: FilterKinds<S>,
): readonly S[] {
  const { ids, idOf } = choiceOf(filter, kinds)
  if (!idOf) return schedules
  const chosen = new Set<number | undefined>(ids)
  return schedules.filter((schedule) => chosen.has(idOf(schedule)))
}

export function keepLeagues<S extends SportSchedule>(
  schedules: readonly S[],
  leagues: readonly LeagueModel[],
): readonly S[] {
  const ids = new Set(leagues.map(({ id }) => id))
  return schedules.filter(({ league }) => ids.has(league.id))
}

/** For the next day's list: leagues and the like are chosen anew, the ids of matches mean nothing any more. */
export function toNextDay<F extends ScheduleFilterSelectedModel>(
  filter: F,
  scheduleListId: string,
  kinds: FilterKinds<never>,
): F | undefined {
  const choices = choicesOf(filter)
  const field = Object.keys(kinds).find((field) => choices[field])
  if (field === undefined || choices[field]!.scheduleIds) return undefined
  const next: ScheduleFilterSelectedModel = { scheduleListId, [field]: {} }
  return next as F
}
