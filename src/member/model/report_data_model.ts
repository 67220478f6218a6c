import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { filledText } from '#/core/json/read_json.ts'

const members = {
  title: ['Title', filledText],
  writerName: ['WriterName', filledText],
} as const

/** The reported content and the name of its author. */
export type ReportDataModel = Readonly<ValuesOf<typeof members>>

export const toReportData = (json: unknown): ReportDataModel => readMembers(members, json)
