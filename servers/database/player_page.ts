/*
 * Builds the three answers about a football player: his page, his recent matches, and his figures
 * by season. The page needs only the player and his team, while the other two go through
 * `seasonsOfPlayer` and `appearancesOf`, which find the matches he took part in. For the figures,
 * each of those matches also gets a rating, and `seasonFigures` then adds everything up. Events
 * such as goals and cards are his own; what no event tells is an equal part of his team's count.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { PlayerInfo2Schema } from '#/match_database_football/protos/player_info_pb.ts'
import type { PlayerScheduleSchema } from '#/match_database_football/protos/player_schedule_pb.ts'
import type {
  PlayerInfo_TechStatisticsSchema,
  PlayerTecStatsSchema,
} from '#/match_database_football/protos/player_tec_stats_pb.ts'
import { teamName } from '../football/analysed_football.ts'
import { performances } from '../football/lineups.ts'
import { pictureOf, positionOf, worthOf } from '../football/squads.ts'
import type { Fixture } from '../season/calendar.ts'
import { homeCompetitionIdOf } from '../season/competition.ts'
import type { Football } from '../season/football.ts'
import { starters } from '../season/football_course.ts'
import { type FootballFigures, footballFigures } from '../season/football_figures.ts'
import { type FootballStatistics, footballStatistics } from '../season/football_statistics.ts'
import { honoursOf } from '../season/honours.ts'
import { inLanguage, type Names, words } from '../season/names.ts'
import { ageOf, type Player, player } from '../season/players.ts'
import { between, chance } from '../season/random.ts'
import { type Season, seasonsOf } from '../season/season_sums.ts'
import { lastTransfer } from '../season/transfers.ts'
import { countriesOf, feeOf, transferKindName } from './team_page.ts'

/**
 * `playerPage` draws an index from 0 to 2 for this list, so that range has to change along with
 * its length.
 */
const feet = words('右脚 右腳 Right, 左脚 左腳 Left, 双脚 雙腳 Both')

/** As the page numbers them. */
const characters: readonly {
  /**
   * The number also goes into the draw that decides which texts a player gets. Changing it changes
   * the traits of players, not just the label on the page.
   */
  readonly type: number
  readonly name: Names
  readonly texts: readonly Names[]
}[] = [
  {
    type: 1,
    name: ['优势', '優勢', 'Strengths'],
    texts: words('速度 Pace, 射门 射門 Shooting, 头球 頭球 Headers'),
  },
  { type: 2, name: ['弱点', '弱點', 'Weaknesses'], texts: words('防守 Defence, 对抗 對抗 Duels') },
  {
    type: 3,
    name: ['风格', '風格', 'Style'],
    texts: words('喜欢盘带 喜歡盤帶 Dribbler, 喜欢直塞 喜歡直塞 Passer'),
  },
]

/**
 * Gives undefined for a player whose team isn't in its home competition. Groups of traits for
 * which no text was drawn are left out, so the page has no empty headings.
 */
export function playerPage(
  football: Football,
  playerId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof PlayerInfo2Schema> | undefined {
  const { calendar } = football
  const member = player(playerId)
  const { teamId } = member
  // Competition ids count from 1, hence the shift by one. A missing competition and a team that
  // isn't part of it end the same way.
  const home = calendar.competitions[homeCompetitionIdOf(teamId) - 1]
  if (!home?.teamIds.includes(teamId)) return undefined
  // A player with a single country leaves `country2` undefined.
  const [country, country2] = countriesOf(member).map((names) => inLanguage(names, lang))
  // Without a transfer, `transferInfo` stays undefined. The time of the transfer also goes to
  // `honoursOf`, and the honours are all listed under the present team.
  const transfer = lastTransfer(calendar, playerId, now)
  return {
    baseInfo: {
      playerId,
      playerName: inLanguage(member.names, lang),
      playerNameAlias: member.names[2],
      country,
      country2,
      age: ageOf(member, now),
      birthDay: timestampFromMs(member.birthday),
      height: member.height,
      weight: member.weight,
      playerPic: pictureOf(member).replace(/.*\//, ''),
      idiomaticFeet: inLanguage(feet[between(0, 2, 101, playerId)]!, lang),
      playerValue: String(worthOf(member)),
      // Of some nobody knows it.
      contractTime:
        chance(102, playerId) < 0.8
          ? timestampFromMs(Date.UTC(new Date(now).getUTCFullYear() + between(1, 4, 103, playerId), 5, 30))
          : undefined,
    },
    currentTeam: [
      {
        teamId,
        teamName: teamName(teamId, lang),
        number: member.shirtNumber,
        position: inLanguage(positionOf(member), lang),
        isCountry: home.isCup,
        teamFlag: `/image/team/${teamId}.svg`,
      },
    ],
    transferInfo: transfer && [
      {
        transferTime: timestampFromMs(transfer.at),
        tranTeamId: transfer.toId,
        tranTeamName: teamName(transfer.toId, lang),
        outTeamId: transfer.fromId,
        outTeamName: teamName(transfer.fromId, lang),
        transferType: transferKindName(transfer.kind, lang),
        money: feeOf(transfer),
      },
    ],
    playerHonor: honoursOf(football, teamId, now, transfer?.at).map(({ competition, seasons }) => ({
      honorName: inLanguage(competition.fullName, lang),
      honorList: seasons.map((season) => ({ teamName: teamName(teamId, lang), season })),
    })),
    playerChar: characters
      .map(({ type, name, texts }) => ({
        type,
        typeName: inLanguage(name, lang),
        characterList: texts
          .filter((_, index) => chance(104, playerId, type, index) < 0.5)
          .map((text) => inLanguage(text, lang)),
      }))
      .filter(({ characterList }) => characterList.length > 0),
  }
}

/** The matches of his team in a season, over all its competitions, that he played in; the newest first. */
function appearancesOf(football: Football, playerId: number, { season }: Season, now: number) {
  const { calendar } = football
  const { teamId } = player(playerId)
  const home = calendar.competitions[homeCompetitionIdOf(teamId) - 1]!
  // The season of the home competition sets the window for all competitions. A cup match thus
  // counts for the league season during which it is played, even where the cup's own season has
  // other limits.
  const [start, end] = [season, season + 1].map((it) => calendar.seasonStart(home, it))
  const ended = calendar
    .between(
      start!,
      end!,
      calendar.competitions.filter(({ teamIds }) => teamIds.includes(teamId)),
    )
    .filter(({ homeId, awayId }) => homeId === teamId || awayId === teamId)
    .filter((fixture) => football.hadEnded(fixture, now))
  // The figures are made from one match at a time, so that they can be shown per match. A player
  // who has no figures, or who neither started nor came on, is dropped here and counts as having
  // missed the match.
  const played = ended
    .map((fixture) => ({ fixture, figures: footballFigures(football, [fixture]).get(playerId) }))
    .flatMap(({ fixture, figures }) =>
      figures && figures.started + figures.cameOn > 0 ? { fixture, figures } : [],
    )
  // `reverse` changes the list in place, which is harmless as it was made just above, and its
  // length stays the same. With 40 ended matches and 31 played, 9 are missed.
  return { played: played.reverse(), missed: ended.length - played.length }
}

type Played = ReturnType<typeof appearancesOf>['played'][number]

/**
 * Expects a player whose team has a home competition. The callers rely on the newest season being
 * first: one takes the first two, the other counts back from the start of the list.
 */
const seasonsOfPlayer = ({ calendar }: Football, playerId: number, now: number) =>
  seasonsOf(calendar, calendar.competitions[homeCompetitionIdOf(player(playerId).teamId) - 1]!, now)

/**
 * The limit holds for both seasons together. With 45 matches in the newer season and 30 in the
 * older, all 45 are shown and then the newest 15 of the older.
 */
const matchesShown = 60

/** Of the last two seasons. */
export function playerMatches(
  football: Football,
  playerId: number,
  now: number,
  lang: string,
): MessageInitShape<typeof PlayerScheduleSchema> {
  const played = seasonsOfPlayer(football, playerId, now)
    .slice(0, 2)
    .flatMap((season) => appearancesOf(football, playerId, season, now).played)
    .slice(0, matchesShown)
  // Collected after the cut, so a competition is listed only if one of its matches is shown. The
  // set compares objects, and so needs the matches of one competition to share the same object.
  const leagues = new Set(played.map(({ fixture }) => fixture.competition))
  return {
    leagues: [...leagues].map(({ id, shortName, fullName }) => ({
      leagueId: id,
      leagueName: inLanguage(fullName, lang),
      leagueNameShort: inLanguage(shortName, lang),
    })),
    matchList: played.map(({ fixture, figures }) => {
      // There is a result for each of these, because `appearancesOf` keeps only matches that have
      // ended.
      const [homeScore, guestScore] = football.resultOf(fixture)!.score
      return {
        scheduleId: fixture.id,
        leagueId: fixture.competition.id,
        matchTime: timestampFromMs(fixture.startsAt),
        homeTeamId: fixture.homeId,
        guestTeamId: fixture.awayId,
        homeTeamName: teamName(fixture.homeId, lang),
        guestTeamName: teamName(fixture.awayId, lang),
        homeScore,
        guestScore,
        goals: figures.goals,
        penalty: figures.penalties,
      }
    }),
  }
}

/** How well he played, as the pages of his matches tell. */
function ratingIn(football: Football, { id, teamId }: Player, fixture: Fixture) {
  // Both teams are needed, since the best player is sought among everybody in the match. The
  // endless time asks for the match as a whole.
  const done = [fixture.homeId, fixture.awayId].flatMap((side) =>
    performances(football, fixture, side, Number.POSITIVE_INFINITY),
  )
  const rating = done.find(({ member }) => member.id === id && member.teamId === teamId)?.rating ?? 0
  // Nobody may have a higher rating, but an equal one is allowed: two players who share the top
  // rating are both the best. A player who isn't found has the rating 0.
  return { rating, isBest: done.every((other) => other.rating <= rating) }
}

type Rated = Played & ReturnType<typeof ratingIn>

/** What no event tells is his part of what the match's page counts for his team. */
function shareOf(football: Football, { teamId }: Player, played: readonly Played[]) {
  // The statistics of a match are worked out once here, and the function returned for it reads any
  // name from them. Otherwise each figure in `seasonFigures` would replay the timelines.
  const statistics = played.map(({ fixture }) => {
    // Each statistic is a pair with the home team first.
    const side = fixture.homeId === teamId ? 0 : 1
    const all = footballStatistics(fixture, football.pastTimeline(fixture), Number.POSITIVE_INFINITY)
    return (name: keyof FootballStatistics) => all[name][side]! / starters
  })
  // Rounds only the sum. With 11 starters and 4 offsides of the team in each of three matches, his
  // part is 12 / 11, so 1; rounding match by match would give 0.
  return (name: keyof FootballStatistics) => Math.round(statistics.reduce((sum, of) => sum + of(name), 0))
}

/**
 * Needs at least one match, because the rating is a mean over `played`. Without `isDetailed` the
 * groups for attack and defence are left out, while the plain figures stay.
 */
function seasonFigures(
  football: Football,
  member: Player,
  { played, missed }: { readonly played: readonly Rated[]; readonly missed: number },
  isDetailed = true,
): MessageInitShape<typeof PlayerInfo_TechStatisticsSchema> {
  // The two names left out are ids, which can't be added up.
  const sum = (name: Exclude<keyof FootballFigures, 'playerId' | 'teamId'>) =>
    played.reduce((total, { figures }) => total + figures[name], 0)
  const part = shareOf(football, member, played)
  // Both are used more than once below. Goals as a substitute are all goals less those as a
  // starter, and his goals are added to his part of the shots. Of 50 passes, 40 count as won.
  const [passes, goals] = [part('passes'), sum('goals')]
  const rating = played.reduce((total, it) => total + it.rating, 0) / played.length
  return {
    count: played.length,
    startingCount: sum('started'),
    benchCount: sum('cameOn'),
    goal: goals,
    assist: sum('assists'),
    yellowCards: sum('yellows'),
    redCards: sum('reds'),
    goalFisrt: sum('goalsAsStarter'),
    goalBackup: goals - sum('goalsAsStarter'),
    goalPenalty: sum('penalties'),
    offside: part('offsides'),
    enter: played.length,
    miss: missed,
    bestPlayer: played.filter(({ isBest }) => isBest).length,
    points: Math.round(rating * 100) / 100,
    attack: isDetailed
      ? {
          shoot: goals + part('shots'),
          onTarget: goals + part('onTarget'),
          pass: passes,
          passWon: Math.round(passes * 0.8),
          assist: sum('assists'),
          keyPass: sum('assists') + part('dangerousAttacks'),
          wasFouled: part('freeKicks'),
        }
      : undefined,
    defend: isDetailed ? { fouled: part('fouls'), shotsBlocked: part('blocked') } : undefined,
  }
}

/** Nobody counted everything in earlier ones. */
const detailedSeasons = 3

/** All seasons together, then each in which he played. */
export function playerFigures(
  football: Football,
  playerId: number,
  now: number,
): MessageInitShape<typeof PlayerTecStatsSchema> {
  const member = player(playerId)
  // Seasons without a match are removed before anything is summed. That keeps the mean rating from
  // dividing by zero, and it also means that matches missed in such a season don't enter the
  // total.
  const seasons = seasonsOfPlayer(football, playerId, now)
    .map((season) => {
      const { played, missed } = appearancesOf(football, playerId, season, now)
      const rated = played.map((it): Rated => ({ ...it, ...ratingIn(football, member, it.fixture) }))
      return { name: season.name, played: rated, missed }
    })
    .filter(({ played }) => played.length > 0)
  // The row for all seasons would have no matches to take a mean of, so the answer stays empty.
  if (seasons.length === 0) return {}
  const all = {
    played: seasons.flatMap(({ played }) => played),
    missed: seasons.reduce((sum, { missed }) => sum + missed, 0),
  }
  // The year `0` marks the row for all seasons, which is detailed by default. `ago` counts only
  // the seasons in which he played: of four, those at 0, 1 and 2 are detailed and the fourth is
  // not.
  return {
    statsList: [
      { year: '0', stats: seasonFigures(football, member, all) },
      ...seasons.map((season, ago) => ({
        year: season.name,
        stats: seasonFigures(football, member, season, ago < detailedSeasons),
      })),
    ],
  }
}
