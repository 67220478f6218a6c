/*
 * Puts together the first part of a team's page from the present season of its home competition.
 * `teamPage` finds that competition, takes its ended matches, and derives from them both the place
 * in the table and the figures for all, home and away matches. A national team is one whose home
 * competition is a cup; it is ranked by strength instead of by table. Names and rankings go out as
 * maps with a text for each language.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqTeamSchedules_VqTeamPoints_VqPointsKind as PointsKind,
  type VqTeamSchedulesSchema,
} from '#/match_detail_football/protos/team_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import { tallyOf } from '../football/analysed_football.ts'
import { coachOf } from '../football/squads.ts'
import { type Competition, homeCompetitionIdOf } from '../season/competition.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { footballStrength } from '../season/football_match.ts'
import { honoursOf } from '../season/honours.ts'
import { inLanguage, joined, languages, type Names, namesByLanguage, words } from '../season/names.ts'
import { tablesOf } from '../season/play_offs.ts'
import { between, chance } from '../season/random.ts'
import { appearancesIn, tableOf } from '../season/standings.ts'
import { lineRecord } from './football_lines.ts'

/** A team's qualities in groups, as the page numbers them. The app doesn't know number 9. */
const features: readonly { readonly type: number; readonly texts: readonly Names[] }[] = [
  {
    type: 1,
    texts: words('边路进攻 邊路進攻 Wings, 定位球 Free-kicks, 快速反击 快速反擊 Counter-attacks'),
  },
  { type: 2, texts: words('防守高球 Headers, 控球 Possession, 体能 體能 Stamina') },
  { type: 3, texts: words('高位逼抢 高位逼搶 Pressing, 短传 短傳 Short-passes, 稳守 穩守 Patience') },
  { type: 9, texts: words('保留 Reserved') },
]

/** Some clubs have no picture, and one has an address without a path. */
function pictureOf(teamId: number): string {
  // The remainder decides: teams 49 and 99 have no picture, 48 and 98 get the bare address, and 50
  // gets a path with its number.
  if (teamId % 50 === 49) return ''
  return teamId % 50 === 48 ? 'https://example.com' : `https://example.com/image/team/${teamId}.svg`
}

/** The team's place among the strongest ones, counted from 1. */
const worldRanking = (teamIds: readonly number[], teamId: number): number =>
  teamIds.filter((other) => footballStrength(other) > footballStrength(teamId)).length + 1

/**
 * Ranks a club by strength among the clubs of all top leagues together, cups left out. Only a club
 * from such a league has this ranking. Clubs of equal strength share a place, because
 * `worldRanking` counts just the stronger ones: two equal leaders are both 1, and the next is 3.
 */
function clubRanking({ calendar }: Football, league: Competition, teamId: number): string | undefined {
  if (!league.isTop || league.isCup) return undefined
  const clubs = calendar.competitions.filter(({ isTop, isCup }) => isTop && !isCup)
  return String(
    worldRanking(
      clubs.flatMap(({ teamIds }) => teamIds),
      teamId,
    ),
  )
}

/**
 * Gives the same text for every language, for numbers that need no translation. Without a text the
 * map is empty, which is how a team without a club ranking is sent.
 */
const everywhere = (text: string | undefined): Record<string, string> =>
  text === undefined ? {} : namesByLanguage([text, text, text])

/** The first part of a team's page. Its figures are those of the present season in the team's league. */
export function teamPage(
  football: Football,
  teamId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof VqTeamSchedulesSchema> | undefined {
  const { calendar } = football
  // Competition ids count from 1 and the list from 0. An id beyond the list gives no league, and a
  // number that isn't among the league's teams is turned away as well, so everything below can
  // rely on a real team.
  const league = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!league?.teamIds.includes(teamId)) return undefined
  const { season } = calendar.current(league, now)
  const ended = football.ended.of(league, season, now)
  // `resultOf` may be taken as present here, since `ended` holds only matches that are over.
  const table = tableOf(
    league.teamIds,
    appearancesIn(ended, (fixture) => football.resultOf(fixture)!.score),
  )
  // A table without the team gives -1 + 1 = 0, so the largest number is its real place. A team
  // that is fourth in the second conference has the places 0 and 4, and `Math.max` picks 4.
  const places = tablesOf(league, table).map((rows) => rows.findIndex((row) => row.teamId === teamId) + 1)
  const isNational = league.isCup
  const ranking = isNational ? worldRanking(league.teamIds, teamId) : Math.max(...places)
  // These two lists don't overlap and together hold all the team's ended league matches, so the
  // three rows of points below agree: total at home plus total away is the total of all.
  const atHome = ended.filter(({ homeId }) => homeId === teamId)
  const away = ended.filter(({ awayId }) => awayId === teamId)
  const name = footballTeamName(teamId)
  return {
    teamId,
    teamName: inLanguage(name, lang),
    teamNameEn: name[2],
    teamImageUrl: pictureOf(teamId),
    city: isNational ? {} : namesByLanguage(name),
    gym: namesByLanguage(joined(name, ['球场', '球場', ' Stadium'])),
    establish: String(between(1878, 1995, 91, teamId)),
    leagueId: league.id,
    leagueName: inLanguage(league.shortName, lang),
    season: calendar.seasonName(league, season),
    points: [
      { pointsKind: PointsKind.ALL, matches: [...atHome, ...away] },
      { pointsKind: PointsKind.HOME, matches: atHome },
      { pointsKind: PointsKind.AWAY, matches: away },
    ].map(({ pointsKind, matches }) => {
      // The tally and the line record get the same list of matches. That is why the shares of the
      // line record can also be taken of `count`.
      const { count, won, drawn, lost } = tallyOf(football, teamId, matches)
      const record = lineRecord(football, teamId, matches)
      return {
        pointsKind,
        total: count,
        win: won,
        draw: drawn,
        loss: lost,
        winScale: share(won, count),
        panKouWin: record.won,
        panKouWinScale: share(record.won, count),
        over: record.over,
        overScale: share(record.over, count),
      }
    }),
    ranking: everywhere(String(ranking)),
    clubRanking: everywhere(clubRanking(football, league, teamId)),
    coach: Object.fromEntries(Object.entries(languages).map(([key, it]) => [key, coachOf(teamId, it)])),
    teamCharacter: features
      .filter(({ type }) => chance(92, teamId, type) < 0.8)
      .map(({ type, texts }) => ({
        type,
        characters: texts
          .filter((_, index) => chance(93, teamId, type, index) < 0.6)
          .map((text) => ({ characterContent: namesByLanguage(text) })),
      })),
    teamHonor: honoursOf(football, teamId, now).map(({ competition, seasons }) => ({
      names: namesByLanguage(competition.fullName),
      season: [...seasons],
    })),
    isNational,
  }
}
