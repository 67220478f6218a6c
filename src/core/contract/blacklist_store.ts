import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'

export interface StoredBlacklist {
  /** Absent until the entry has been stored. */
  id?: number
  loginUserId?: number
  targetType: BlacklistTargetType
  targetId: number
  targetName: string
  targetAvatar?: string
  /** Milliseconds since 1970. */
  createTime: number
}

export interface IBallDAO {
  /** The latest entry comes first. */
  getBlacklists(): Promise<StoredBlacklist[]>
  /** Replaces an earlier entry for the same target. */
  insertBlacklist(blacklist: StoredBlacklist): Promise<void>
  deleteBlacklist(targetId: number, targetType: BlacklistTargetType): Promise<void>
}
export const IBallDAO = serviceKey<IBallDAO>('db.BallDAO')
