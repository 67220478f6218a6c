import type { PlanUserRecord } from '#/plan/protos/periods_pb.ts'
import type { PlanFocus, PlanRankBoard, PlanUserPage } from '#/plan/protos/planners_pb.ts'
import { AuthorRecordType } from '#/plan/type/author_record_type.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'

/** An author who sells plans. */
export interface AuthorModel {
  readonly id: number
  readonly name: string
  /** For `UserPicture`. */
  readonly photo?: string
  readonly intro?: string
  readonly onSaleCount?: number
  readonly records: readonly AuthorRecordModel[]
  /** The author's most remarkable record. */
  readonly winRateRecord?: AuthorRecordModel
  /** How the author's stages have ended. */
  readonly stageRecords?: readonly AuthorRecordModel[]
  readonly recentResults?: readonly PeriodResultType[]
  readonly isFocus: boolean
}

/** Something that the author has achieved, shown as a small badge. */
export interface AuthorRecordModel {
  readonly value: string
  /** The meaning of the value. */
  readonly text?: string
  readonly type?: AuthorRecordType
}

/** Returns undefined if the record has no value. */
export const toRecord = ({ descValue, descText, descType }: PlanUserRecord): AuthorRecordModel | undefined =>
  descValue === undefined
    ? undefined
    : { value: descValue, text: descText, type: AuthorRecordType.of(descType) }

export const toRecords = (records: readonly PlanUserRecord[]): AuthorRecordModel[] =>
  records.map(toRecord).filter((record) => record !== undefined)

interface AuthorFields {
  readonly userId: number
  readonly userName: string
  readonly userPhoto: string
  readonly intro?: string
  readonly onSale?: number
  readonly isFocus?: boolean
  readonly records: readonly PlanUserRecord[]
  readonly winRateRec?: PlanUserRecord
  readonly stageRecs?: readonly PlanUserRecord[]
}

/** Works for all messages about authors, because their fields have the same names. */
export const toAuthorModel = (author: AuthorFields): AuthorModel => ({
  id: author.userId,
  name: author.userName,
  photo: author.userPhoto || undefined,
  intro: author.intro || undefined,
  onSaleCount: author.onSale,
  records: toRecords(author.records),
  winRateRecord: author.winRateRec && toRecord(author.winRateRec),
  stageRecords: author.stageRecs && toRecords(author.stageRecs),
  isFocus: author.isFocus ?? false,
})

const results: Readonly<Record<string, PeriodResultType>> = {
  W: PeriodResultType.win,
  D: PeriodResultType.draw,
  L: PeriodResultType.lose,
}

export const toAuthorOfPage = (page: PlanUserPage): AuthorModel => ({
  ...toAuthorModel(page),
  recentResults: page.recent10.map((letter) => results[letter]).filter((result) => result !== undefined),
})

export const toFollowedAuthor = (author: PlanFocus): AuthorModel => ({
  ...toAuthorModel(author),
  isFocus: true,
})

export const toRankedAuthor = (author: PlanRankBoard): AuthorModel => ({
  ...toAuthorModel(author),
  winRateRecord: author.currentClassRecs && toRecord(author.currentClassRecs),
})
