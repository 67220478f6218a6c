import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

/**
 * Sends the bank card and then loads the user again, because the page that needs the card waits for the user's
 * `isBind`. If the answer was lost, `isBind` also shows whether the card was bound.
 */
export async function bindCard(
  loginManager: IUserLoginManager,
  send: () => Promise<Result>,
): Promise<Result> {
  const { untilLoginChanges } = loginManager
  const wasBound = loginManager.user.value?.isBind
  const result = await send()
  if (untilLoginChanges.aborted) return result
  const refresh = loginManager.refreshUser()
  // A refusal may come because the user has bound a card on another device. So `isBind` is no proof here.
  if (result instanceof Failure && isRefusal(result)) return result
  const now = await refresh
  if (now instanceof Failure) void refreshUntilKnown(loginManager)
  if (result instanceof Failure) {
    const isDone = now instanceof Success && now.data.isBind && !wasBound
    return isDone ? new Success() : result
  }
  if (now instanceof Failure && !untilLoginChanges.aborted) loginManager.changeUser({ isBind: true })
  return result
}
