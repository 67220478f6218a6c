import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface BlacklistModel {
  readonly id: number
  readonly name: string
  readonly avatar?: string
}

/** Whom and what the user no longer wants to see. The list belongs to the phone, not to an account. */
export interface IBlacklistService {
  /** Reads the stored list, unless that has been done. Fails when the phone can't read it. */
  load(): Promise<void>
  /** Newest first. Holds nothing until the stored list is read. */
  blacklists(type: BlacklistTargetType): ValueSubject<readonly BlacklistModel[]>
  /**
   * Changes the list at once and ends when it is stored. What can't be stored is taken back, and fails. A target that is
   * in the list already moves to its top.
   */
  addBlacklist(type: BlacklistTargetType, model: BlacklistModel): Promise<void>
  removeBlacklist(type: BlacklistTargetType, id: number): Promise<void>
}
export const IBlacklistService = serviceKey<IBlacklistService>('member.IBlacklistService')
