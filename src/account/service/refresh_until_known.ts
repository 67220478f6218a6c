import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { Success } from '#/framework/vq/result.ts'

/**
 * For when something has changed the user: asks for him until he comes, as the network that has just lost an answer may lose
 * this one too, or until nobody needs him any more. Whoever waits does so for the first attempt only.
 */
export async function refreshUntilKnown(loginManager: IUserLoginManager, until?: AbortSignal): Promise<void> {
  const wanted = loginManager.untilLoginChanges
  const ask = async () => (wanted.aborted || until?.aborted ? new Success() : loginManager.refreshUser())
  if (loginManager.user.value) await loadUntilKnown<unknown>(ask, () => {})
}
