import { type JsonMembers, readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import {
  fields,
  flag,
  integer,
  listOf,
  number,
  optional,
  orElse,
  type Read,
  text,
} from '#/core/json/read_json.ts'

/** Reads an object. If it is missing, all its members count as missing. */
const object =
  <M extends JsonMembers>(members: M): Read<Readonly<ValuesOf<M>>> =>
  (json) =>
    readMembers(members, json ?? {})

/** Reads a list of objects. An absent list counts as empty. */
const objects = <M extends JsonMembers>(members: M) =>
  orElse(
    listOf((json) => readMembers(members, json)),
    [],
  )

const count = orElse(integer, 0)
const rate = orElse(number, 0)
const word = orElse(text, '')

const expert = {
  userId: ['UserId', count],
  userName: ['UserName', word],
  headPic: ['HeadPic', word],
  /** The expert's latest record. */
  warRecord: ['WarRecord', word],
  /** How many predictions the expert has sold today. */
  todayJoin: ['TodayJoin', count],
} as const

/** How many people predict more goals than the line, and how many fewer. */
const stat = {
  goal: ['Goal', rate],
  hTxt: ['HTxt', word],
  hCount: ['HCount', count],
  gTxt: ['GTxt', word],
  gCount: ['GCount', count],
} as const

/** Probabilities from 0 to 1. */
const gmmOdds = {
  goalOdds: ['GoalOdds', rate],
  lossOdds: ['LossOdds', rate],
  bigOdds: ['BigOdds', rate],
} as const

const gmmModel = {
  homeOdds: ['HomeOdds', optional(object(gmmOdds))],
  guestOdds: ['GuestOdds', optional(object(gmmOdds))],
  result: ['Result', optional(text)],
} as const

const warning = {
  warning: ['Warning', optional(text)],
  tips: ['Tips', optional(text)],
} as const

const anomaly = {
  /** 1 means a rise, any other number a fall. */
  changeKind: ['ChangeKind', optional(integer)],
  firstValue: ['FirstValue', word],
  liveValue: ['LiveValue', word],
  explain: ['Explain', word],
} as const

const dataChange = { records: ['Records', optional(object(anomaly))] } as const

const aiPredict = {
  avgWinRate: ['AvgWinRate', word],
  /** A text as HTML. The predictions are HTML too. */
  tips: ['Tips', word],
  homeTeam: ['HomeTeam', word],
  homeTeamFlag: ['HomeTeamFlag', optional(text)],
  awayTeam: ['AwayTeam', word],
  awayTeamFlag: ['AwayTeamFlag', optional(text)],
  homeScore: ['HomeScore', optional(integer)],
  awayScore: ['AwayScore', optional(integer)],
  predictContent: ['PredictContent', orElse(listOf(text), [])],
} as const

/** The members' analysis. Each route opens a page with more about one part. */
const data = {
  predictData: ['PredictData', (json: unknown) => objects(stat)(fields(json ?? {}).StatData)],
  predictDataMoreRoute: ['PredictDataMoreRoute', optional(text)],
  gmmModelData: ['GmmModelData', object(gmmModel)],
  gmmModelDataMoreRoute: ['GmmModelDataMoreRoute', optional(text)],
  extremeWarning: ['ExtremeWarning', object(warning)],
  extremeWarningMoreRoute: ['ExtremeWarningMoreRoute', optional(text)],
  dataAnomaly: ['DataAnomaly', (json: unknown) => objects(dataChange)(fields(json ?? {}).DataChange)],
  dataAnomalyMoreRoute: ['DataAnomalyMoreRoute', optional(text)],
  aiPredict: ['AiPredict', object(aiPredict)],
} as const

const detail = {
  /** How many articles a member can read at half the price each day. */
  totalUnLockCount: ['TotalUnLockCount', count],
  /** The number of users who are members. */
  vipActivateCount: ['VipActivateCount', count],
  feeExperts: ['FeeExperts', objects(expert)],
  /** Hints as HTML. */
  feeExpertsTips: ['FeeExpertsTips', optional(text)],
  /** Whether everybody may see the members' analysis. */
  isShow: ['IsShow', orElse(flag, false)],
  topLogoUrl: ['TopLogoUrl', optional(text)],
  midLogoUrl: ['MidLogoUrl', optional(text)],
  data: ['VipMatchDetailData', object(data)],
} as const

export type FeeExpertModel = Readonly<ValuesOf<typeof expert>>
export type StatDataModel = Readonly<ValuesOf<typeof stat>>
export type GmmModelDataModel = Readonly<ValuesOf<typeof gmmModel>>
export type ExtremeWarningModel = Readonly<ValuesOf<typeof warning>>
export type DataChangeModel = Readonly<ValuesOf<typeof dataChange>>
export type AiPredictModel = Readonly<ValuesOf<typeof aiPredict>>
export type VipMatchDetailModel = Readonly<ValuesOf<typeof detail>>

export const toVipMatchDetail: Read<VipMatchDetailModel> = object(detail)
