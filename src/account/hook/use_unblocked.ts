import { useMemo } from 'react'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

const nobody = new ValueSubject<readonly BlacklistModel[]>()

/**
 * Returns a filter for a list of what people have written. It leaves out authors whom the user blocks, also those
 * blocked while the list is open.
 */
export function useUnblocked<T>(
  type: BlacklistTargetType,
  authorOf: (item: T) => number,
): (item: T) => boolean {
  const blocked = useSubject(useLaterService(IBlacklistService)?.blacklists(type) ?? nobody)
  const ids = useMemo(() => new Set(blocked?.map(({ id }) => id)), [blocked])
  return (item) => !ids.has(authorOf(item))
}
