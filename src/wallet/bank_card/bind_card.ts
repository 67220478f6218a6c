import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

/**
 * Sends the card, and has the user asked for anew before it ends: the page that needed the card follows him. He also tells
 * whether it is bound when the answer was lost.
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
  // It may be refused because he has bound one elsewhere.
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
