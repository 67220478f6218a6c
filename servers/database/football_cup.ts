import type { MessageInitShape } from '@bufbuild/protobuf'
import type { CupScheduleSchema } from '#/match_database_football/protos/cup_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { inLanguage, type Names, namesByLanguage } from '../season/names.ts'
import { appearancesIn, tableOf } from '../season/standings.ts'
import { cupStages, goOn, groupNames } from './cup_stages.ts'
import { matchRow } from './football_matches.ts'
import type { LeagueQuestion } from './football_question.ts'
import { rulesOf } from './football_rules.ts'
import { presentRound } from './football_stages.ts'
import { figuresOf } from './football_table.ts'

/** The colour of the teams that reach the knock-out. */
const goesOn = '#C0392B'

const roundName = (round: number, { isCup, legs }: Competition, stage: Fixture['stage']): Names => {
  if (stage === 'group') return [`第${round + 1}轮`, `第${round + 1}輪`, `Round ${round + 1}`]
  if (!isCup || legs === 1 || stage === 'final') return ['', '', '']
  return round === 0 ? ['首回合', '首回合', 'First leg'] : ['次回合', '次回合', 'Second leg']
}

/** One stage of a cup; by default the present one. */
export function cupStage({
  football,
  competition: cup,
  season,
  now,
  query: { groupid },
  lang,
}: LeagueQuestion): MessageInitShape<typeof CupScheduleSchema> {
  const { calendar } = football
  const rounds = calendar.roundsIn(cup, season)
  const present = rounds[presentRound(calendar, cup, season, now)]![0]!.stage
  const selected = cupStages[Number(groupid) - 1]?.stage ?? present
  const ended = football.ended.of(cup, season, now).filter(({ stage }) => stage === 'group')

  const tables = groupNames.map((name, group) => {
    const appearances = appearancesIn(
      ended.filter((fixture) => fixture.group === group),
      (fixture) => football.resultOf(fixture)!.score,
    )
    return {
      name,
      ranks: tableOf(calendar.teamsOf(cup, season, group), appearances).map((row, place) => ({
        rank: place + 1,
        teamId: row.teamId,
        teamName: teamName(row.teamId, lang),
        color: place < goOn ? goesOn : undefined,
        ...figuresOf(row),
        net: row.scored - row.conceded,
        points: row.points,
      })),
    }
  })
  return {
    cupGroups: cupStages.map(({ stage, names }, place) => ({
      id: place + 1,
      nameMap: namesByLanguage(names),
      isSelected: stage === selected,
    })),
    ranks: selected === 'group' ? tables : [],
    schedules: rounds
      .filter(([first]) => first!.stage === selected)
      .map((fixtures, round) => ({
        name: inLanguage(roundName(round, cup, selected), lang),
        sches: fixtures
          .toSorted((a, b) => a.startsAt - b.startsAt)
          .map((fixture) => matchRow(football, fixture, now, lang)),
      })),
    sclassRule: rulesOf(cup),
    sclassShortName: inLanguage(cup.shortName, lang),
  }
}
