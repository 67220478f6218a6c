import type { Stop } from '#/platform/listeners.ts'

/* Operations for ports whose plugin is missing in the phone's shell. */

export const fail = async (): Promise<never> => {
  throw new Error('This phone’s shell lacks the plugin')
}
export const doNothing = async (): Promise<void> => {}
export const hearNothing = (): Stop => () => {}
