import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

/** Whether the user has paid for an app without adverts. When they do, adverts on the screen disappear at once. */
export const useIsAdFree = (): boolean => useSubject(useService(ICurrentUserService).user)?.closeAd ?? false
