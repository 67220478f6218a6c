import { skip } from 'rxjs'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'

/** The number of unread messages on the tab 我的 follows the dot, which is renewed more often than the user. */
export function countMessages(
  loginManager: IUserLoginManager,
  { redDotListController }: IRedDotService,
): void {
  // The first value is from before anybody was asked.
  redDotListController.pipe(skip(1)).subscribe((redDots) => {
    const msgCount = redDots.find(({ type }) => type === RedDotType.message)?.num ?? 0
    if (loginManager.user.value?.msgCount !== msgCount) loginManager.changeUser({ msgCount })
  })
}
