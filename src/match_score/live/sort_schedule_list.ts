import type { SportSchedule } from '#/match/sport_matches.ts'
import { ScheduleListSortType } from '#/match_score/setting/live_setting_service.ts'
import type { SportList } from '#/match_score/sport_list.ts'

type Compare<S> = (a: S, b: S) => number

const by =
  <S>(keyOf: (schedule: S) => number): Compare<S> =>
  (a, b) =>
    keyOf(a) - keyOf(b)

const hotFirst = by(({ league }: SportSchedule) => (league.isHot ? 0 : 1))
const byLeague = by(({ league }: SportSchedule) => league.id)
const byTime = by(({ match }: SportSchedule) => match.matchTime.getTime())
const byNumber = by(({ match }: SportSchedule) => Number.parseInt(match.matchNo ?? '', 10) || 0)
const byNumberText: Compare<SportSchedule> = (a, b) => {
  const [first, second] = [a.match.matchNo ?? '', b.match.matchNo ?? '']
  return first === second ? 0 : first < second ? -1 : 1
}
const orders = {
  [ScheduleListSortType.time]: [byTime, byNumber, byNumberText, hotFirst, byLeague],
  [ScheduleListSortType.league]: [hotFirst, byLeague, byTime, byNumber, byNumberText],
}

/**
 * Running matches come first, and those that were called off last. Within the same status, matches are sorted by time
 * or by league.
 */
export function sortScheduleList<S extends SportSchedule>(
  schedules: readonly S[],
  sortType: ScheduleListSortType,
  statusRank: SportList['statusRank'],
): S[] {
  const order = [by(({ match }: SportSchedule) => statusRank(match.status)), ...orders[sortType]]
  return schedules.toSorted((a, b) => {
    for (const compare of order) {
      const difference = compare(a, b)
      if (difference !== 0) return difference
    }
    return 0
  })
}
