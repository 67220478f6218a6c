import { buildSettings } from '#/core/config/build_settings.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { wait } from '#/framework/vq/wait.ts'
import { type OneClickLoginHandlers, oneClickLogin } from '#/platform/one_click_login.ts'

/** The app waits no longer than this for the carrier's answer. */
const patienceMs = 3000

export const initialise = () => oneClickLogin.initialise(buildSettings.oneClickAppId)

/** The handlers while no login page is open. They fetch the number ahead, so that a login page can offer it at once. */
export const idleHandlers: OneClickLoginHandlers = {
  onInitialised: () => void oneClickLogin.preLogin().catch(() => {}),
}

export async function prepareOneClickLogin(logger: ILogger): Promise<void> {
  try {
    oneClickLogin.setHandlers(idleHandlers)
    await initialise()
  } catch (error) {
    logger.e('Nobody can log in by one click', error)
  }
}

/** Whether the carrier has confirmed a number that can be offered now. */
export function isOneClickLoginReady(): Promise<boolean> {
  return Promise.race([oneClickLogin.isPreLoginValid(), wait(patienceMs)]).then(Boolean, () => false)
}
