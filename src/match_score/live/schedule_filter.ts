import type { IStorage } from '#/framework/vq/storage.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'

export interface IdsFilter {
  /** Absent after the next day's list has come, until the user chooses again. */
  readonly ids?: readonly number[]
}

/** The user's filter for a list: by leagues, or by another kind that a sport adds. */
export interface ScheduleFilterSelectedModel {
  /** The id of the list that the filter was chosen for. Each day has another list. */
  readonly scheduleListId?: string | null
  readonly leagueFilter?: IdsFilter | null
}

/**
 * For each field of a filter, a function that reads from a match the id to compare. The field holds the chosen `ids`,
 * or the `scheduleIds` of all matches that fit.
 */
export type FilterKinds<S extends SportSchedule = SportSchedule> = {
  readonly [field: string]: (schedule: S) => number | undefined
}

type Choices = {
  readonly [field: string]: (IdsFilter & { scheduleIds?: readonly number[] }) | null | undefined
}

export const leagueIdOf = ({ league }: SportSchedule): number => league.id

const choicesOf = (filter: ScheduleFilterSelectedModel | undefined) => ({ ...filter }) as Choices

/** The ids that the user has chosen, and the function that reads the id to compare from a match. */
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

/** Reads the stored filter of a list type. `undefined` if there is none or if it can't be read. */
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

/** Returns the matches that pass the filter. Without any chosen ids, all of them pass. */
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

/**
 * Converts a filter for the next day's list. A filter by leagues or the like stays, but the user must choose again. A
 * filter by match ids is dropped, because the next day has other matches.
 */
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
