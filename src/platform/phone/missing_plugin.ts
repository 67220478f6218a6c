import type { Stop } from '#/platform/listeners.ts'

/* What the operations of a port do on a phone whose shell lacks the port's plugin. */

export const fail = async (): Promise<never> => {
  throw new Error('This phone’s shell lacks the plugin')
}
export const doNothing = async (): Promise<void> => {}
export const hearNothing = (): Stop => () => {}
