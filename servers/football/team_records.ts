/*
 * Turns the past matches of the two teams of a fixture into tables of averages, short
 * win-draw-loss captions and a few sentences of opinion. The three exported functions share no
 * state: each takes the history it is given, cuts a list to its first matches and counts that
 * slice with tallyOf. The slices are described as the last matches, so the lists have to come with
 * the newest match first.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqConstractSchema, VqMatchFeatureSchema } from '#/match_detail_football/protos/analysis_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { inLanguage, languagesWithBig, type Names } from '../season/names.ts'
import { type History, tallyOf, teamName } from './analysed_football.ts'

export function comparison(
  football: Football,
  { homeId, awayId }: Fixture,
  { ofHome, ofAway }: History,
  lang: string,
): MessageInitShape<typeof VqConstractSchema> {
  // Three rows for one team, over its last 5, 10 and 15 matches. The index becomes the kind, so 0
  // stands for 5 matches, 1 for 10 and 2 for 15.
  const team = (teamId: number, matches: readonly Fixture[]) => ({
    teamId,
    teamName: teamName(teamId, lang),
    datas: [5, 10, 15].map((length, kind) => {
      const { count, won, drawn, lost, scored, conceded } = tallyOf(
        football,
        teamId,
        matches.slice(0, length),
      )
      // The shares of results are percentages, while goals per match reuse the same helper and
      // divide by 100: 7 goals in 5 matches give 140, then 1.4.
      return {
        kind,
        total: count,
        totalGetGoal: scored,
        avgGetGoal: share(scored, count) / 100,
        totalLoseGoal: conceded,
        avgLoseGoal: share(conceded, count) / 100,
        winScale: share(won, count),
        drawScale: share(drawn, count),
        loseScale: share(lost, count),
      }
    }),
  })
  // Filtering comes before the slicing inside team, so a row of theSame covers the last 5 home
  // matches, not the home matches among the last 5.
  return {
    normal: [team(homeId, ofHome), team(awayId, ofAway)],
    theSame: [
      team(
        homeId,
        ofHome.filter((match) => match.homeId === homeId),
      ),
      team(
        awayId,
        ofAway.filter((match) => match.awayId === awayId),
      ),
    ],
  }
}

export function features(
  football: Football,
  { homeId, awayId }: Fixture,
  { meetings, ofHome, ofAway }: History,
  lang: string,
): MessageInitShape<typeof VqMatchFeatureSchema> {
  // The title is built from the tallied count rather than from the limit of 10, so a team with
  // four such matches gets "Last 4".
  const feature = (teamId: number, matches: readonly Fixture[], title: (count: number) => Names) => {
    const { count, won, drawn, lost } = tallyOf(football, teamId, matches.slice(0, 10))
    return {
      title: inLanguage(title(count), lang),
      win: inLanguage([`${won}胜`, `${won}勝`, `${won} won`], lang),
      draw: inLanguage([`${drawn}平`, `${drawn}平`, `${drawn} drawn`], lang),
      loss: inLanguage([`${lost}负`, `${lost}負`, `${lost} lost`], lang),
    }
  }
  const atHome = ofHome.filter((match) => match.homeId === homeId)
  const away = ofAway.filter((match) => match.awayId === awayId)
  // The meetings are counted from the home team's side: its wins are the away team's losses.
  return {
    features: [
      feature(homeId, atHome, (count) => [`近${count}个主场`, `近${count}個主場`, `Last ${count} at home`]),
      feature(awayId, away, (count) => [`近${count}个客场`, `近${count}個客場`, `Last ${count} away`]),
      feature(homeId, meetings, (count) => [
        `近${count}次交锋`,
        `近${count}次交鋒`,
        `Last ${count} meetings`,
      ]),
    ],
    matchNumber: 10,
  }
}

export function opinions(
  football: Football,
  { homeId, awayId }: Fixture,
  { meetings, ofHome, ofAway }: History,
): Record<string, string> {
  const line = (teamId: number, matches: readonly Fixture[], lang: string) => {
    const { count, won, drawn, lost, scored, conceded } = tallyOf(football, teamId, matches.slice(0, 10))
    const team = teamName(teamId, lang)
    return inLanguage(
      [
        `${team}近${count}场${won}胜${drawn}平${lost}负，进${scored}球，失${conceded}球。`,
        `${team}近${count}場${won}勝${drawn}平${lost}負，進${scored}球，失${conceded}球。`,
        `${team}: ${won} won, ${drawn} drawn and ${lost} lost of the last ${count}, ${scored} goals for and ${conceded} against.`,
      ],
      lang,
    )
  }
  // Counted once outside together, because the numbers are the same in every language and just the
  // wording changes.
  const { count, won, drawn, lost } = tallyOf(football, homeId, meetings.slice(0, 10))
  const together = (lang: string) =>
    inLanguage(
      [
        `两队近${count}次交锋，${teamName(homeId, lang)}${won}胜${drawn}平${lost}负。`,
        `兩隊近${count}次交鋒，${teamName(homeId, lang)}${won}勝${drawn}平${lost}負。`,
        `Of the last ${count} meetings ${teamName(homeId, lang)} won ${won}, drew ${drawn} and lost ${lost}.`,
      ],
      lang,
    )
  // The result keeps the keys of languagesWithBig, and each value is one text of three lines: home
  // team, away team, meetings.
  return Object.fromEntries(
    Object.entries(languagesWithBig).map(([key, lang]) => [
      key,
      [line(homeId, ofHome, lang), line(awayId, ofAway, lang), together(lang)].join('\n'),
    ]),
  )
}
