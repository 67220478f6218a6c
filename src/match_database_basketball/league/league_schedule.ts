/*
 * Asks for the schedule of a league and decodes the text of the reply. The text has three sections
 * separated by `$$`: the periods, the choices within the selected period, and the matches. The
 * selected period decides how the other two are read, as months with a flat list of matches, or as
 * play-off stages with matches grouped into series. `decodeLeagueSchedule` makes that decision and
 * leaves single records to the small functions above it.
 */
import { fromText } from '#/core/http/remote_service.ts'
import { TextBoolDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { toInt, toIntOrNull } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { fieldsOf, readable, readableRecords, sectionsOf } from '#/match/feed/feed.ts'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { LeagueSeason } from '#/match_database/league/league_season.ts'
import {
  type LeagueSeasonPeriodModel,
  LeagueSeasonPeriodType,
  periodsOf,
} from '#/match_database_basketball/league/season_period.ts'
import { askPage } from '#/match_database_basketball/service/ask_page.ts'

export interface LeagueMonthModel {
  /**
   * Sent back to the servers as it came, for instance 2026-11.
   */
  readonly month: string
  readonly isSelected: boolean
}

/** A stage of the play-offs, such as the final. */
export interface LeaguePlayoffProgressItemModel {
  /**
   * Sent as `pid` when the user chooses the stage.
   */
  readonly id: number
  readonly name: string
  /** The largest number of matches that a series can have. */
  readonly number: number
  readonly isSelected: boolean
}

export interface LeaguePlayoffProgressGroupInfoModel {
  readonly firstTeamName: string
  readonly secondTeamName: string
  readonly firstTeamWins: number
  readonly secondTeamWins: number
}

/** A series of matches between two teams. */
export interface LeaguePlayoffProgressGroupModel {
  /** Absent until both teams are known. */
  readonly info?: LeaguePlayoffProgressGroupInfoModel
  readonly matchList: readonly BasketballMatchModel[]
}

export interface LeagueScheduleContentModel {
  readonly seasonPeriodList: readonly LeagueSeasonPeriodModel[]
  /** Only present in the play-offs. */
  readonly playoffProgress?: {
    readonly itemList: readonly LeaguePlayoffProgressItemModel[]
    readonly groupList: readonly LeaguePlayoffProgressGroupModel[]
  }
  /** Present in all other periods. A season without periods has neither this nor `playoffProgress`. */
  readonly monthProgress?: {
    readonly monthList: readonly LeagueMonthModel[]
    readonly matchList: readonly BasketballMatchModel[]
  }
}

/**
 * Reads a record such as `20260601120000^-1^甲^乙^101^99^1`: time, status, home team, away team,
 * both scores and the id. A score left blank becomes null and not 0, so a match without a score
 * differs from one with no points.
 */
const toMatch = (record: string): BasketballMatchModel => {
  const [time, status, homeTeam, awayTeam, homeScore, awayScore, id] = fieldsOf(record, 7)
  return {
    id: toInt(id),
    status: BasketballMatchStatus.of(toInt(status)),
    matchTime: TextWormDateDecoder.decode(time!),
    homeTeam: homeTeam || '-',
    awayTeam: awayTeam || '-',
    homeScore: toIntOrNull(homeScore),
    awayScore: toIntOrNull(awayScore),
  }
}

const toMonth = (record: string): LeagueMonthModel => {
  // The flag can be missing, as in `2026-11!2026-12^1`, where only the second month is selected.
  const [month = '', flag = ''] = record.split('^')
  return { month, isSelected: TextBoolDecoder.decode(flag) }
}

const toStage = (record: string): LeaguePlayoffProgressItemModel => {
  // Three fields are required, but a fourth is still read: `4^总决赛^7^1` is selected, `1^首轮^7`
  // isn't.
  const [id, name, number, flag = ''] = fieldsOf(record, 3)
  return { id: toInt(id), name: name!, number: toInt(number), isSelected: TextBoolDecoder.decode(flag) }
}

function toHead(record: string): LeaguePlayoffProgressGroupInfoModel | undefined {
  // Without a first team there is no head at all. If only the second team is missing, the head
  // stays and shows `-` for it.
  if (record.startsWith('^') || record === '') return undefined
  const [firstTeamName, secondTeamName, firstTeamWins, secondTeamWins] = fieldsOf(record, 4)
  return {
    firstTeamName: firstTeamName!,
    secondTeamName: secondTeamName || '-',
    firstTeamWins: toIntOrNull(firstTeamWins) ?? 0,
    secondTeamWins: toIntOrNull(secondTeamWins) ?? 0,
  }
}

/**
 * The first record of a block is the head, and the rest are matches. A block that starts with `!`
 * has an empty head but keeps its matches.
 */
function toSeries(block: string): LeaguePlayoffProgressGroupModel {
  const [head = '', ...matches] = block.split('!')
  // Joined again because `readableRecords` takes the undivided text.
  return { info: toHead(head), matchList: readableRecords(matches.join('!'), toMatch) }
}

export function decodeLeagueSchedule(text: string): LeagueScheduleContentModel {
  const [periods = '', choices = '', matches = ''] = sectionsOf(text, 3)
  // Here `1^1!2^0` means that period 1 is selected; other replies use other separators and another
  // mark, hence the arguments.
  const seasonPeriodList = periodsOf(periods, '!', '^', '1')
  const period = seasonPeriodList.find(({ isSelected }) => isSelected)
  // Without a selected period it is unknown how to read the other sections, so they are left out.
  if (!period) return { seasonPeriodList }
  if (period.type !== LeagueSeasonPeriodType.playoff) {
    const monthList = readableRecords(choices, toMonth)
    return { seasonPeriodList, monthProgress: { monthList, matchList: readableRecords(matches, toMatch) } }
  }
  // Series are separated by `|`. An empty piece, as after a trailing `|`, would otherwise become a
  // series with neither head nor matches.
  const blocks = matches.split('|').filter((block) => block !== '')
  return {
    seasonPeriodList,
    playoffProgress: { itemList: readableRecords(choices, toStage), groupList: readable(blocks, toSeries) },
  }
}

/**
 * Asks for the matches of a period, and in it of a month or of a stage of the play-offs. The servers choose whatever is
 * left out.
 */
export const getLeagueScheduleContent = (
  client: HttpClient,
  { language, leagueId, season }: LeagueSeason,
  chosen: {
    /**
     * What is undefined here doesn't appear in the query, so a first request has none of the
     * three.
     */
    readonly period?: LeagueSeasonPeriodType
    readonly stageId?: number
    readonly month?: string
  } = {},
) =>
  askPage(
    client,
    'lqsaicheng2',
    { lang: language, sclassid: leagueId, season, kind: chosen.period, pid: chosen.stageId, m: chosen.month },
    fromText(decodeLeagueSchedule),
  )
