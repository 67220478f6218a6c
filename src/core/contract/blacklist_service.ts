import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface BlacklistModel {
  readonly id: number
  readonly name: string
  readonly avatar?: string
}

/** What the user has blocked. The list belongs to the phone, not to an account. */
export interface IBlacklistService {
  /** Reads the stored list, unless it has been read already. Fails if the phone can't read it. */
  load(): Promise<void>
  /** The latest entry comes first. Has no value until the stored list has been read. */
  blacklists(type: BlacklistTargetType): ValueSubject<readonly BlacklistModel[]>
  /**
   * Blocks somebody or something at once. The promise ends when this is stored. If it can't be stored, the change is
   * taken back and the promise fails. An entry that is already in the list moves to its top.
   */
  addBlacklist(type: BlacklistTargetType, model: BlacklistModel): Promise<void>
  removeBlacklist(type: BlacklistTargetType, id: number): Promise<void>
}
export const IBlacklistService = serviceKey<IBlacklistService>('member.IBlacklistService')
