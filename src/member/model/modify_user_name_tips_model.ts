import { readMembers, type ValuesOf } from '#/core/json/json_members.ts'
import { text } from '#/core/json/read_json.ts'

const members = {
  /** Stands on the page where a name is changed. */
  tips: text,
  /** Asked before the change. */
  btnStr: text,
}

export type ModifyUserNameTipsModel = Readonly<ValuesOf<typeof members>>

export const toModifyUserNameTips = (json: unknown): ModifyUserNameTipsModel => readMembers(members, json)
