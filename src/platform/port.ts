import { Capacitor } from '@capacitor/core'

/** What a test makes of the next calls of a port's operation: an error, no answer at all, or a late one. */
export type Fault = { fail: unknown } | { hang: true } | { delayMs: number }

interface PortState {
  side?: object
  readonly faults: Map<string, Fault>
}

const states = new WeakMap<object, PortState>()

/**
 * A facility of the phone, used like a plain object. The phone's side or the browser's is made at the first use, so
 * that nothing of it starts before the app needs it.
 */
export function definePort<T extends object>(sides: { phone: () => T; browser: () => T }): T {
  const state: PortState = { faults: new Map() }
  const port = new Proxy({} as T, {
    get(_target, name) {
      state.side ??= Capacitor.isNativePlatform() ? sides.phone() : sides.browser()
      const value = Reflect.get(state.side, name)
      if (typeof value !== 'function') return value
      const fault = state.faults.get(String(name))
      if (!fault) return value.bind(state.side)
      if ('fail' in fault) return () => Promise.reject(fault.fail)
      if ('hang' in fault) return () => new Promise(() => {})
      return async (...values: unknown[]) => {
        await new Promise((resolve) => setTimeout(resolve, fault.delayMs))
        return value.apply(state.side, values)
      }
    },
  })
  states.set(port, state)
  return port
}

function stateOf(port: object): PortState {
  const state = states.get(port)
  if (!state) throw new TypeError('Not a port of the platform')
  return state
}

/** For tests: another side in place of the browser's. Nothing brings the browser's own back. */
export function replaceSide<T extends object>(port: T, side: T | undefined): void {
  stateOf(port).side = side
}

/** For tests: disturbs an operation that answers with a promise, until it is called without a fault. */
export function disturb<T extends object>(port: T, operation: keyof T & string, fault?: Fault): void {
  const { faults } = stateOf(port)
  if (fault) faults.set(operation, fault)
  else faults.delete(operation)
}
