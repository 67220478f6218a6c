import { type LifeCycleState, lifeCycle } from '#/platform/life_cycle.ts'
import { Listeners } from '#/platform/listeners.ts'
import { replaceSide } from '#/platform/port.ts'

/** For tests: replaces the port. The returned object sends the app to the background and back. */
export function replaceLifeCycle(): Listeners<LifeCycleState> {
  const states = new Listeners<LifeCycleState>()
  replaceSide(lifeCycle, {
    onStateChange: (hear) => states.add(hear),
    onBack: () => () => {},
    minimise: async () => {},
    exit: async () => {},
  })
  return states
}
