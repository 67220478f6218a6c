/*
 * Asks for the standings of a league and turns the reply into read-only models for the standings
 * tab. The league, season and language come from `LeagueSeason`, the kind of table and the stage
 * from the user's choices. Names, notes and rules are picked for the language here, so the views
 * get finished texts. Empty strings in a team's entry become undefined or a dash on the way.
 */
import { LanguageType } from '#/core/type/language_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import { nameIn } from '#/match_database/service/name_in.ts'
import { type Points_TeamPoint, PointsSchema } from '#/match_database_football/protos/points_pb.ts'
import { askLeague } from '#/match_database_football/service/ask_league.ts'
import { ruleIn } from '#/match_database_football/service/rule_in.ts'

/** Which matches the table counts. The servers use these numbers. */
export enum LeaguePointsType {
  all = 0,
  half = 1,
  home = 2,
  away = 3,
}

/** A stage or a group of the season. */
export interface SubLeagueModel {
  readonly id: number
  readonly name: string
  /**
   * Comes from the reply, not from what the user tapped.
   */
  readonly isSelected: boolean
}

/** What the places with this colour lead to, such as promotion. */
export interface QualifyExplainModel {
  readonly color: string
  readonly name: string
}

export interface TeamPointsModel {
  readonly teamId: number
  readonly teamName: string
  readonly total: number
  readonly win: number
  readonly draw: number
  readonly loss: number
  readonly getScore: number
  readonly lossScore: number
  readonly points: number
  /**
   * Absent if the reply has an empty colour.
   */
  readonly color?: string
  /** A note that stands below the row. */
  readonly explain?: string
  /**
   * Refers to a `key` in `conferenceNames`. It has no effect if that list is empty, since all
   * teams then share one table.
   */
  readonly conference: number
}

export interface LeaguePointsContentModel {
  readonly subLeagues: readonly SubLeagueModel[]
  readonly qualifyExplains: readonly QualifyExplainModel[]
  readonly teamPoints: readonly TeamPointsModel[]
  /** Empty if the league has a single table. */
  readonly conferenceNames: readonly { readonly key: number; readonly value: string }[]
  /** The rules of the league, as HTML. */
  readonly rule?: string
}

/**
 * Protobuf gives an unset string as '' and not as undefined, so these fallbacks need `||`; with
 * `??` an empty name would stay empty instead of becoming '-'. The figures are copied without a
 * fallback because 0 is a valid count. Any language but English gets the note from `explainCn`.
 */
const teamPointsOf = (team: Points_TeamPoint, language: LanguageType): TeamPointsModel => ({
  teamId: team.teamId,
  teamName: team.name || '-',
  total: team.total,
  win: team.win,
  draw: team.draw,
  loss: team.loss,
  getScore: team.getScore,
  lossScore: team.lossScore,
  points: team.totalPoints,
  color: team.cupQualityColor || undefined,
  explain: (language === LanguageType.english ? team.explainEn : team.explainCn) || undefined,
  conference: team.conference,
})

/**
 * Keeps the teams in the order of the reply. The tab counts the places from that order, so sorting
 * or filtering here would change them.
 */
export const getLeaguePointsContent = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  pointsType: LeaguePointsType,
  subLeagueId?: number,
) =>
  askLeague(
    client,
    'LeaguePoints',
    { sclassid: leagueId, season, subid: subLeagueId, lang: language, pointsKind: pointsType },
    PointsSchema,
    (content): LeaguePointsContentModel => ({
      subLeagues: content.subs.map(({ subId, name, isSelected }) => ({ id: subId, name, isSelected })),
      qualifyExplains: content.cupQualitys.map(({ color, nameCn, nameHk, nameEn }) => ({
        color,
        name: nameIn(language, { cn: nameCn, hk: nameHk, en: nameEn }),
      })),
      teamPoints: content.teamPoints.map((team) => teamPointsOf(team, language)),
      conferenceNames: content.conferenceName,
      rule: ruleIn(language, content.sclassRule),
    }),
  )
