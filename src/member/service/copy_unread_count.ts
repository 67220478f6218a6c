import { skip } from 'rxjs'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'

/**
 * Copies the number of unread messages from the red dot to the user, where the tab 我的 shows it. The red dots are
 * updated more often than the user.
 */
export function copyUnreadCount(
  loginManager: IUserLoginManager,
  { redDotListController }: IRedDotService,
): void {
  // The first value is only the empty start, before the servers have been asked.
  redDotListController.pipe(skip(1)).subscribe((redDots) => {
    const msgCount = redDots.find(({ type }) => type === RedDotType.message)?.num ?? 0
    if (loginManager.user.value?.msgCount !== msgCount) loginManager.changeUser({ msgCount })
  })
}
