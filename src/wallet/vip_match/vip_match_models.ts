import { type JsonMembers, readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import {
  fields,
  flag,
  integer,
  list,
  number,
  optional,
  orElse,
  type Read,
  text,
} from '#/core/json/read_json.ts'

/** An absent object has all its members empty. */
const object =
  <M extends JsonMembers>(members: M): Read<Readonly<ValuesOf<M>>> =>
  (json) =>
    readMembers(members, json ?? {})

/** Leaves out what is of another kind. */
const listOf =
  <T>(kind: 'object' | 'string', read: Read<T>): Read<readonly T[]> =>
  (json) =>
    orElse(
      list,
      [],
    )(json)
      .filter((one) => one !== null && typeof one === kind)
      .map(read)

const count = orElse(integer, 0)
const rate = orElse(number, 0)
const word = orElse(text, '')

const expert = {
  userId: ['UserId', count],
  userName: ['UserName', word],
  headPic: ['HeadPic', word],
  /** How well he did lately. */
  warRecord: ['WarRecord', word],
  /** How many predictions he has sold today. */
  todayJoin: ['TodayJoin', count],
} as const

/** How many predict more goals than the line, or fewer. */
const stat = {
  goal: ['Goal', rate],
  hTxt: ['HTxt', word],
  hCount: ['HCount', count],
  gTxt: ['GTxt', word],
  gCount: ['GCount', count],
} as const

/** Shares of 1. */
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
  /** 1 is a rise, any other a fall. */
  changeKind: ['ChangeKind', optional(integer)],
  firstValue: ['FirstValue', word],
  liveValue: ['LiveValue', word],
  explain: ['Explain', word],
} as const

const dataChange = { records: ['Records', optional(object(anomaly))] } as const

const aiPredict = {
  avgWinRate: ['AvgWinRate', word],
  /** HTML, as are the predictions. */
  tips: ['Tips', word],
  homeTeam: ['HomeTeam', word],
  homeTeamFlag: ['HomeTeamFlag', optional(text)],
  awayTeam: ['AwayTeam', word],
  awayTeamFlag: ['AwayTeamFlag', optional(text)],
  homeScore: ['HomeScore', optional(integer)],
  awayScore: ['AwayScore', optional(integer)],
  predictContent: ['PredictContent', listOf('string', text)],
} as const

/** What members see. A route leads to more about its part. */
const data = {
  predictData: [
    'PredictData',
    (json: unknown) => listOf('object', object(stat))(fields(json ?? {}).StatData),
  ],
  predictDataMoreRoute: ['PredictDataMoreRoute', optional(text)],
  gmmModelData: ['GmmModelData', object(gmmModel)],
  gmmModelDataMoreRoute: ['GmmModelDataMoreRoute', optional(text)],
  extremeWarning: ['ExtremeWarning', object(warning)],
  extremeWarningMoreRoute: ['ExtremeWarningMoreRoute', optional(text)],
  dataAnomaly: [
    'DataAnomaly',
    (json: unknown) => listOf('object', object(dataChange))(fields(json ?? {}).DataChange),
  ],
  dataAnomalyMoreRoute: ['DataAnomalyMoreRoute', optional(text)],
  aiPredict: ['AiPredict', object(aiPredict)],
} as const

const detail = {
  /** How many articles a member has at half the price each day. */
  totalUnLockCount: ['TotalUnLockCount', count],
  /** How many users are members. */
  vipActivateCount: ['VipActivateCount', count],
  feeExperts: ['FeeExperts', listOf('object', object(expert))],
  /** HTML. */
  feeExpertsTips: ['FeeExpertsTips', optional(text)],
  /** Everybody sees what members see. */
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
