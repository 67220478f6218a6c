import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { Success } from '#/framework/vq/result.ts'

/**
 * Asks the server for the user again after something has changed them, and repeats that until an answer comes or the
 * login changes. The network that has just lost one answer may lose this one too. The promise only waits for the first
 * attempt.
 */
export async function refreshUntilKnown(loginManager: IUserLoginManager, until?: AbortSignal): Promise<void> {
  const wanted = loginManager.untilLoginChanges
  const ask = async () => (wanted.aborted || until?.aborted ? new Success() : loginManager.refreshUser())
  if (loginManager.user.value) await loadUntilKnown<unknown>(ask, () => {})
}
