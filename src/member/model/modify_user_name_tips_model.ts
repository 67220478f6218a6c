import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { text } from '#/core/json/read_json.ts'

const members = {
  /** A notice on the page where the user changes their name. */
  tips: text,
  /** A question that the user must confirm before the name is changed. */
  btnStr: text,
}

export type ModifyUserNameTipsModel = Readonly<ValuesOf<typeof members>>

export const toModifyUserNameTips = (json: unknown): ModifyUserNameTipsModel => readMembers(members, json)
