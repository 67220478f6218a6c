import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { fields, filledText, integer, listOf, orElse, type Read, text } from '#/core/json/read_json.ts'
import { getNextPageIndex, Paging } from '#/framework/vq/paging.ts'

const record = {
  /** The part of the line that is highlighted. */
  redText: text,
  otherText: text,
}
const records: Read<UserRecordModel[]> = listOf((one) => readMembers(record, one))

const members = {
  userId: ['UserId', integer],
  userName: ['UserName', text],
  headerPic: ['HeaderPic', filledText],
  descList: orElse(records, []),
} as const

/** A line that says how well a user does. */
export type UserRecordModel = Readonly<ValuesOf<typeof record>>

export interface MyFollowModel extends Readonly<ValuesOf<typeof members>> {
  /** An unfollowed user stays in the list until it is loaded again. */
  readonly isFollowed: boolean
}

export function toMyFollowPaging(json: unknown): Paging<MyFollowModel> {
  const { status, data } = fields(json)
  if (status !== 0) throw new TypeError(`The list of followed users has the status ${status}`)
  const page = fields(data ?? {})
  const toUser: Read<MyFollowModel> = (user) => ({ ...readMembers(members, user), isFollowed: true })
  return new Paging(
    orElse(listOf(toUser), [])(page.list),
    getNextPageIndex({ PageIndex: page.PageIndex ?? 0, PageCount: page.PageCount ?? 0 }),
  )
}
