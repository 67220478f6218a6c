import type { Subject } from '../posts/match_articles.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { inLanguage } from '../season/names.ts'

/** The names of a match, under the fields that most messages of the forum share. */
export function matchNames({ code, match }: Pick<Subject, 'code' | 'match'>, language: string) {
  const { competition, homeId, awayId } = match
  const nameOf = code === 2 ? basketballTeamName : footballTeamName
  return {
    sclassId: competition.id,
    sclassName: inLanguage(competition.shortName, language),
    hTeam: inLanguage(nameOf(homeId), language),
    gTeam: inLanguage(nameOf(awayId), language),
    hTeamId: homeId,
    gTeamId: awayId,
  }
}
