import type { MessageInitShape } from '@bufbuild/protobuf'
import type { LeagueScheduleSchema } from '#/match_database_football/protos/schedule_pb.ts'
import { inLanguage } from '../season/names.ts'
import { matchRow } from './football_matches.ts'
import type { LeagueQuestion } from './football_question.ts'
import { presentRound, stageOf, stagesOf } from './football_stages.ts'

/** One round of a league; by default the present one. Rounds count from 1 in each part of a season. */
export function leagueSchedule({
  football,
  competition: league,
  season,
  now,
  query: { subid, round },
  lang,
}: LeagueQuestion): MessageInitShape<typeof LeagueScheduleSchema> {
  const { calendar } = football
  const stage = stageOf(calendar, league, season, now, subid)
  const present = Math.min(presentRound(calendar, league, season, now) - stage.firstRound + 1, stage.rounds)
  const isPlayed = present > 0
  const wanted = Number(round) || (isPlayed ? present : 1)
  const shown = Math.min(Math.max(wanted, 1), stage.rounds)
  return {
    subs: stagesOf(league).map(({ id, names, firstRound }) => ({
      subId: id,
      name: inLanguage(names, lang),
      isSelected: id === stage.id,
      isHaveScore: firstRound <= presentRound(calendar, league, season, now),
    })),
    round: { total: stage.rounds, current: shown, curRound: isPlayed ? present : 0 },
    schedules: calendar
      .round(league, season, stage.firstRound + shown - 1)
      .toSorted((a, b) => a.startsAt - b.startsAt)
      .map((fixture) => matchRow(football, fixture, now, lang)),
  }
}
