/*
 * Converts the protobuf reply about a team into the model that the headline and the tabs read.
 * Texts in several languages are reduced to one by a single key, numbers for kinds are looked up
 * in enums, and entries of unknown kind are dropped. The address of the picture is rebuilt on the
 * host of this app's configuration.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import {
  type TeamHomepageStatisticModel,
  TeamHomepageStatisticType,
} from '#/match_detail/team/team_homepage_statistic_model.ts'
import type { TeamHonorModel } from '#/match_detail/team/team_honor_view.tsx'
import type {
  VqTeamSchedules,
  VqTeamSchedules_VqTeamCharacter,
  VqTeamSchedules_VqTeamPoints,
} from '#/match_detail_football/protos/team_pb.ts'

export interface FootballTeamHomepageInfoModel {
  readonly teamName: string
  readonly teamNameEn: string
  /** The whole address of the picture. It may be empty. */
  readonly teamLogo: string
  /**
   * The optional texts come from maps by language and are undefined if the map has no entry for
   * the current one.
   */
  readonly city?: string
  readonly gym?: string
  readonly establish: string
  readonly leagueName: string
  readonly season: string
  readonly ranking?: string
  readonly coach?: string
  readonly clubRanking?: string
  readonly isNational: boolean
}

/** The servers' numbers for the kinds of a team's qualities. */
export enum TeamFeatureType {
  advantage = 1,
  disadvantage = 2,
  style = 3,
}

export namespace TeamFeatureType {
  // toFeatures relies on undefined for a number that the enum lacks.
  export const of = enumLookup<TeamFeatureType>(TeamFeatureType)
}

export interface FootballTeamFeatureModel {
  readonly type: TeamFeatureType
  readonly features: readonly string[]
}

export interface FootballTeamModel {
  readonly info: FootballTeamHomepageInfoModel
  readonly statistics: readonly TeamHomepageStatisticModel[]
  readonly features: readonly FootballTeamFeatureModel[]
  readonly honors: readonly TeamHonorModel[]
}

/** Reads a team. Gives nothing if the servers don't know it: their reply is empty then. */
export function toFootballTeamModel(
  message: VqTeamSchedules,
  language: LanguageType,
): FootballTeamModel | undefined {
  // An unset protobuf string arrives empty, so the name stands for the whole reply: a team with
  // other fields but no name is dropped too.
  if (!message.teamName) return undefined
  // The key, such as cn or hk, picks one text from each map. There is no fallback, so a city given
  // only in hk is undefined in Mandarin.
  const key = LanguageTypeExt.stringValue2(language)
  // With flatMap, toStatistics and toFeatures can drop an entry by returning an empty list.
  // Honours are all kept, with an empty name if the language has none.
  return {
    info: {
      teamName: message.teamName,
      teamNameEn: message.teamNameEn,
      teamLogo: teamLogoOf(message.teamImageUrl),
      city: message.city[key],
      gym: message.gym[key],
      establish: message.establish,
      leagueName: message.leagueName,
      season: message.season,
      ranking: message.ranking[key],
      coach: message.coach[key],
      clubRanking: message.clubRanking[key],
      isNational: message.isNational,
    },
    statistics: message.points.flatMap(toStatistics),
    features: message.teamCharacter.flatMap((group) => toFeatures(group, key)),
    honors: message.teamHonor.map(({ names, season }) => ({ name: names[key] ?? '', seasons: season })),
  }
}

/** The address of a team's picture. All pictures are on one host, whatever host the reply names. */
function teamLogoOf(address: string): string {
  // Once the scheme is gone, whatever stands before the first slash is the host:
  // host/team/12.png?v=2 becomes /team/12.png?v=2. Without a slash there is no path, and the
  // result is empty.
  const path = address.replaceAll(/https?:\/\//g, '')
  const start = path.indexOf('/')
  return start < 0 ? '' : UrlExt.fillWith(path.slice(start), url(HttpRequestUrlType.info))
}

const venueOf = enumLookup<TeamHomepageStatisticType>(TeamHomepageStatisticType)

/**
 * The kind becomes type, and protobuf's own $typeName is taken out so that it doesn't spread into
 * the model with the figures.
 */
function toStatistics({
  pointsKind,
  $typeName,
  ...figures
}: VqTeamSchedules_VqTeamPoints): TeamHomepageStatisticModel[] {
  const type = venueOf(pointsKind)
  return type === undefined ? [] : [{ type, ...figures }]
}

function toFeatures(
  { type: number, characters }: VqTeamSchedules_VqTeamCharacter,
  key: string,
): FootballTeamFeatureModel[] {
  // A group of known type is kept even if none of its texts exist in this language. The widget
  // that draws the groups filters out the empty ones.
  const type = TeamFeatureType.of(number)
  if (type === undefined) return []
  return [{ type, features: characters.flatMap(({ characterContent }) => characterContent[key] ?? []) }]
}
