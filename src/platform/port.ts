import { Capacitor } from '@capacitor/core'
import { offerControl } from '#/platform/platform_control.ts'

/** What a test makes of the next calls of a port's operation: an error, silence, a late answer or another one. */
export type Fault = { fail: unknown } | { hang: true } | { delayMs: number } | { answer: unknown }

type Faults = Map<string, Fault>

interface PortState {
  side?: object
  readonly faults: Faults
}

const states = new WeakMap<object, PortState>()
/** Journeys know a port by its name alone, and may disturb it before it is loaded. */
const faultsByName = new Map<string, Faults>()

function faultsOf(name: string): Faults {
  const known = faultsByName.get(name)
  if (known) return known
  const faults: Faults = new Map(Object.entries(globalThis.platformFaults?.[name] ?? {}))
  faultsByName.set(name, faults)
  return faults
}

/**
 * A facility of the phone, used like a plain object. The phone's side or the browser's is made at the first use, so
 * that nothing of it starts before the app needs it. `name` is what journeys call it.
 */
export function definePort<T extends object>(sides: { name?: string; phone: () => T; browser: () => T }): T {
  const isControlled = Boolean(import.meta.env.VITE_HOST_OVERRIDE)
  const state: PortState = { faults: isControlled && sides.name ? faultsOf(sides.name) : new Map() }
  const port = new Proxy({} as T, {
    get(_target, name) {
      state.side ??= Capacitor.isNativePlatform() ? sides.phone() : sides.browser()
      const value = Reflect.get(state.side, name)
      if (typeof value !== 'function') return value
      const fault = state.faults.get(String(name))
      if (!fault) return value.bind(state.side)
      if ('fail' in fault) return () => Promise.reject(fault.fail)
      if ('hang' in fault) return () => new Promise(() => {})
      if ('answer' in fault) return () => Promise.resolve(fault.answer)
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

function setFault(faults: Faults, operation: string, fault: Fault | undefined): void {
  if (fault) faults.set(operation, fault)
  else faults.delete(operation)
}

/** For tests: another side in place of the browser's; `undefined` brings the browser's own back. */
export function replaceSide<T extends object>(port: T, side: T | undefined): void {
  stateOf(port).side = side
}

/** For tests: disturbs an operation that answers with a promise, until it is called without a fault. */
export function disturb<T extends object>(port: T, operation: keyof T & string, fault?: Fault): void {
  setFault(stateOf(port).faults, operation, fault)
}

if (import.meta.env.VITE_HOST_OVERRIDE) {
  offerControl({ disturb: (port, operation, fault) => setFault(faultsOf(port), operation, fault) })
}
