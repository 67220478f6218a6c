import { IAppService } from '#/core/contract/app_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useLaterService, useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

interface Blocking {
  readonly isBlocked: boolean
  /** Blocks the person or lifts the block. Fails if the phone can't store the change. */
  change(): Promise<void>
}

const nobody = new ValueSubject<readonly BlacklistModel[]>([])

/**
 * For a button that blocks a person. Returns undefined if no such button should be shown: only some app stores demand
 * it.
 */
export function useBlocking(type: BlacklistTargetType, person?: BlacklistModel): Blocking | undefined {
  const appService = useService(IAppService)
  // The area with this service may not have loaded yet.
  const blacklist = useLaterService(IBlacklistService)
  const blocked = useSubject(blacklist?.blacklists(type) ?? nobody)
  const isDemanded = appService.isGooglePlayChannel() || appService.isAppStoreChannel()
  if (!person || !blacklist || !isDemanded) return undefined
  const isBlocked = blocked?.some(({ id }) => id === person.id) ?? false
  return {
    isBlocked,
    change: () =>
      isBlocked ? blacklist.removeBlacklist(type, person.id) : blacklist.addBlacklist(type, person),
  }
}
