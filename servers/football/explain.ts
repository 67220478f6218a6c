import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { type FootballState, FootballStatus } from '../season/football_match.ts'

/**
 * What the lists tell below a cup match: extra time, penalties, the total of both legs and who goes on. The text is
 * "90,1-1;aggregate;kind,score;penalties;winner". For other cup matches, the parts are there but empty.
 */
export function explain(
  football: Football,
  fixture: Fixture,
  { status, goals, fullGoals, shootOut }: FootballState,
): string {
  const hasEnded = status === FootballStatus.ended
  const hasOvertime = football.outcomeOf(fixture).overtime !== undefined
  const isOvertimeShown = status >= FootballStatus.overtime || (hasEnded && hasOvertime)
  const isAggregateShown = fixture.firstLeg && (hasEnded || isOvertimeShown)
  if (!isOvertimeShown && !isAggregateShown) return fixture.competition.isCup ? ';;;;' : ''
  // This is undefined until the first leg is over.
  const first = fixture.firstLeg && football.resultOf(fixture.firstLeg)?.score
  const winnerId = hasEnded && football.resultOf(fixture)?.winnerId
  return [
    isOvertimeShown ? `90,${fullGoals.join('-')}` : '',
    first ? `${goals[0] + first[1]}-${goals[1] + first[0]}` : '',
    isOvertimeShown ? `${status === FootballStatus.overtime ? 3 : 1},${goals.join('-')}` : '',
    shootOut[0] + shootOut[1] > 0 ? shootOut.join('-') : '',
    winnerId === fixture.homeId ? 1 : winnerId === fixture.awayId ? 2 : '',
  ].join(';')
}
