/*
 * Writes a short opinion on two teams from their recent matches. Results and averages are first
 * worked out once per team, then used twice: for the sentences in the remarks and for the short
 * strings of recent form. The first entry of the given list is treated as the home team, the
 * second as the away team, and both must be there.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqXinShuiRecommendSchema } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { type AnalysedSport, settled } from '../analysis/analysed_sport.ts'
import type { Fixture } from '../season/calendar.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { lastMatches, teamName } from './analysed_basketball.ts'

/**
 * The form strings cover at most six matches, while the sentences count all of the matches kept in
 * "last".
 */
const wordsShown = 6

/** An opinion on the teams: one sentence about each, and one that compares them. */
export function opinion(
  analysed: AnalysedSport,
  recent: readonly { teamId: number; matches: readonly Fixture[] }[],
  lang: string,
): MessageInitShape<typeof VqXinShuiRecommendSchema> {
  const teams = recent.map(({ teamId, matches }) => {
    const last = matches.slice(0, lastMatches)
    // Each score is turned so that the team's own points come first. An away team that lost 90 to
    // 101 is given home 101 and away 90, and gets [90, 101].
    const points = last.map((match) => {
      const [home, away] = analysed.scores(match)[0]!
      return match.homeId === teamId ? [home, away] : [away, home]
    })
    // A team without matches has a sum of 0, and dividing by at least 1 gives "0.0" instead of
    // "NaN".
    const average = (side: 0 | 1) =>
      (points.reduce((sum, pair) => sum + pair[side]!, 0) / Math.max(last.length, 1)).toFixed(1)
    return {
      teamId,
      name: teamName(teamId, lang),
      last,
      won: points.map(([own, other]) => own! > other!),
      scored: average(0),
      conceded: average(1),
    }
  })
  const won = (results: readonly boolean[]) => results.filter(Boolean).length
  const lines = teams.map(
    ({ name, last, won: results, scored, conceded }): Names => [
      `${name}近${last.length}场${won(results)}胜${last.length - won(results)}负，场均得${scored}分，失${conceded}分。`,
      `${name}近${last.length}場${won(results)}勝${last.length - won(results)}負，場均得${scored}分，失${conceded}分。`,
      `${name} won ${won(results)} of the last ${last.length} and had ${scored} points to ${conceded} on average.`,
    ],
  )
  const [home, away] = teams
  // Compares numbers of wins, not points. With 7 wins against 5 the lead is 2 and the home team is
  // named; with equal wins the neutral sentence is taken and no name is used.
  const lead = won(home!.won) - won(away!.won)
  const { name } = lead > 0 ? home! : away!
  const both: Names =
    lead === 0
      ? ['两队近况相当。', '兩隊近況相當。', 'Lately there was nothing between them.']
      : [`${name}近况更佳。`, `${name}近況更佳。`, `${name} did better lately.`]
  return {
    nearStates: teams.map(({ teamId, name, last, won: results }) => {
      // Cut to the same matches as the results below, so that a letter and its line results at one
      // index tell of one match.
      const words = last.slice(0, wordsShown).map((match) => settled(analysed, match, teamId, lang))
      return {
        teamId,
        teamName: name,
        nearResults: results
          .slice(0, wordsShown)
          .map((isWon) => inLanguage(isWon ? ['胜', '勝', 'W'] : ['负', '負', 'L'], lang))
          .join(''),
        nearPanlu: words.map(({ letgoal }) => letgoal[0]!.result).join(''),
        nearOuPanlu: words.map(({ ou }) => ou[0]!.result).join(''),
      }
    }),
    remarks: [...lines, both].map((line) => inLanguage(line, lang)).join('\n'),
  }
}
