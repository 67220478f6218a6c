/*
 * Defines the models that the briefing screens work with and converts the decoded protobuf
 * messages into them. One path makes the items of the list, the other a whole briefing with its
 * blocks and entries. They treat unknown values differently: a list item with an unknown sport
 * throws, while a whole briefing marks an unknown sport, side or display type and keeps the rest.
 * Server names such as hTeam and gTeam end in these converters.
 */
import { timestampDate } from '@bufbuild/protobuf/wkt'
import type {
  Briefing,
  BriefingBlock,
  BriefingEntry,
  BriefingItem,
  Injury,
} from '#/cat/protos/briefings_pb.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The blocks that have a look of their own. */
export enum CatBlockType {
  /**
   * These numbers are compared with the blockId that the server sends, so they can't be renumbered
   * freely.
   */
  decode = 2,
  xRay = 3,
  referee = 5,
  coach = 6,
  macau = 7,
}

/**
 * TypeScript merges the namespace into the enum, so the lookup sits beside the members. It is
 * built while the module loads and needs the finished enum, which therefore has to stand above it.
 */
export namespace CatBlockType {
  export const fromValue = enumLookup<CatBlockType>(CatBlockType)
}

export enum CatContentDisplayType {
  /** Both teams side by side. */
  horizontal = 1,
  vertical = 2,
}

export namespace CatContentDisplayType {
  // Gives undefined for a number without a member, such as 3. That undefined later keeps the block
  // off the screen.
  export const of = enumLookup<CatContentDisplayType>(CatContentDisplayType)
}

/** The side that an entry is about. */
export enum CatTeamType {
  unknow = 0,
  home = 1,
  away = 2,
  middle = 3,
}

export namespace CatTeamType {
  const find = enumLookup<CatTeamType>(CatTeamType)
  // An unknown side doesn't cost the entry: 9 becomes unknow, while 1 stays home.
  export const of = (value: unknown): CatTeamType => find(value) ?? CatTeamType.unknow
}

/** What a briefing tells about its match. In a `CatDetailModel` there are only the teams and the sport. */
export interface MatchModel {
  readonly scheduleId: number
  /**
   * Undefined if the server names no sport, and in a whole briefing also if it names an unknown
   * one.
   */
  readonly sportType?: SportsType
  readonly matchTime?: Date
  readonly leagueName?: string
  readonly homeTeam: string
  readonly awayTeam: string
  /**
   * Undefined means that no score was sent, which is not the same as a score of 0.
   */
  readonly homeScore?: number
  readonly awayScore?: number
  readonly homeTeamFlag?: string
  readonly awayTeamFlag?: string
  /**
   * In scoreText -1 stands for a match that has ended and a number above 0 for one that is
   * running. Any other state, or none, shows no score.
   */
  readonly matchState?: number
  /** The colour of the league, as the servers write it. */
  readonly color?: string
}

/** A briefing in the list. */
export interface CatModel {
  readonly title: string
  readonly content: string
  /** How many entries the briefing has. */
  readonly num: number
  readonly match: MatchModel
  readonly blocks: readonly CatBlockHeadModel[]
}

export interface CatBlockHeadModel {
  readonly blockId: number
  readonly blockName: string
  readonly blockPic?: string
}

export interface CatBlockModel extends CatBlockHeadModel {
  readonly contents: readonly CatBlockContentModel[]
  /**
   * Filled independently of contents, so a block can have injuries and no entries.
   */
  readonly injuries: readonly CatInjuryModel[]
  readonly displayType?: CatContentDisplayType
}

export interface CatBlockContentModel {
  readonly teamType: CatTeamType
  readonly title: string
  readonly content: string
}

/**
 * Picked from the generated message type, so toBlock can pass the injuries on as they are without
 * a converter.
 */
export type CatInjuryModel = Readonly<Pick<Injury, 'isHome' | 'playerName' | 'position' | 'intro' | 'reason'>>

export interface CatDetailModel {
  readonly match: MatchModel
  readonly blocks: readonly CatBlockModel[]
}

/** Throws for an unknown sport. 0 means that the server names no sport. */
export const toCatModel = (item: BriefingItem): CatModel => ({
  title: item.title,
  content: item.content,
  num: item.num,
  match: {
    scheduleId: item.scheduleId,
    sportType: item.sportType ? SportsType.of(item.sportType) : undefined,
    matchTime: item.matchTime && timestampDate(item.matchTime),
    leagueName: item.sclassName,
    homeTeam: item.hTeam,
    awayTeam: item.gTeam,
    homeScore: item.hScore,
    awayScore: item.gScore,
    homeTeamFlag: item.hTeamFlag,
    awayTeamFlag: item.gTeamFlag,
    matchState: item.matchState,
    color: item.color,
  },
  blocks: item.blocks.map(toBlockHead),
})

/**
 * Reads the sport with ofOrNull and not with of, because a throw here would lose the whole
 * briefing and not just one item of a list. Time, league, scores and state stay unset.
 */
export const toCatDetailModel = (briefing: Briefing): CatDetailModel => ({
  match: {
    scheduleId: briefing.scheduleId,
    sportType: SportsType.ofOrNull(briefing.sportType),
    homeTeam: briefing.hTeam,
    awayTeam: briefing.gTeam,
    homeTeamFlag: briefing.hTeamFlag,
    awayTeamFlag: briefing.gTeamFlag,
  },
  blocks: briefing.contentList.map(toBlock),
})

/**
 * Copies just these three fields, so spreading the result in toBlock brings in nothing else from
 * the message. An empty picture path becomes undefined, which leaves one form for "no picture".
 * The converters above may use this constant before its definition because they run only after the
 * module has loaded.
 */
const toBlockHead = ({ blockId, blockName, blockPic }: CatBlockHeadModel): CatBlockHeadModel => ({
  blockId,
  blockName,
  blockPic: blockPic || undefined,
})

const toBlock = (block: BriefingBlock): CatBlockModel => ({
  ...toBlockHead(block),
  contents: block.subItemList.map(toContent),
  injuries: block.injuryList,
  displayType: CatContentDisplayType.of(block.displayType),
})

const toContent = ({ cType, title, content }: BriefingEntry): CatBlockContentModel => ({
  teamType: CatTeamType.of(cType),
  title,
  content,
})
