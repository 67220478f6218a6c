import { ScheduleListSortType } from '#/match_score/setting/live_setting_service.ts'
import type { ScoreSchedule, SportList } from '#/match_score/sport_list.ts'

type Compare<S> = (a: S, b: S) => number

const by =
  <S>(keyOf: (schedule: S) => number): Compare<S> =>
  (a, b) =>
    keyOf(a) - keyOf(b)

const hotFirst = by(({ league }: ScoreSchedule) => (league.isHot ? 0 : 1))
const byLeague = by(({ league }: ScoreSchedule) => league.id)
const byTime = by(({ match }: ScoreSchedule) => match.matchTime.getTime())
const byNumber = by(({ match }: ScoreSchedule) => Number.parseInt(match.matchNo ?? '', 10) || 0)
const byNumberText: Compare<ScoreSchedule> = (a, b) => {
  const [first, second] = [a.match.matchNo ?? '', b.match.matchNo ?? '']
  return first === second ? 0 : first < second ? -1 : 1
}
const orders = {
  [ScheduleListSortType.time]: [byTime, byNumber, byNumberText, hotFirst, byLeague],
  [ScheduleListSortType.league]: [hotFirst, byLeague, byTime, byNumber, byNumberText],
}

/** What runs stands first, what was called off last; within that by time or by league. */
export function sortScheduleList<S extends ScoreSchedule>(
  schedules: readonly S[],
  sortType: ScheduleListSortType,
  statusRank: SportList['statusRank'],
): S[] {
  const order = [by(({ match }: ScoreSchedule) => statusRank(match.status)), ...orders[sortType]]
  return schedules.toSorted((a, b) => {
    for (const compare of order) {
      const difference = compare(a, b)
      if (difference !== 0) return difference
    }
    return 0
  })
}
