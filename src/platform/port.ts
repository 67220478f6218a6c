import { Capacitor } from '@capacitor/core'
import { offerControl } from '#/platform/platform_control.ts'

/** What a test makes of the next calls of a port's operation: an error, silence, a late answer or another one. */
export type Fault = { fail: unknown } | { hang: true } | { delayMs: number } | { answer: unknown }

type Faults = Map<string, Fault>

interface PortState {
  side?: object
  readonly faults: Faults
  readonly plugin?: string
}

type Sides<T> = {
  /** What journeys call the port. */
  readonly name?: string
  readonly phone: () => T
  readonly browser: () => T
} & (
  | { readonly plugin?: undefined }
  | {
      /** The native half of the phone's side, if the phone's shell may lack it. Then each call of it fails. */
      readonly plugin: string
      /** The side that the port takes on a phone without the plugin. */
      readonly withoutPlugin: () => T
    }
)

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

const isInstalled = (plugin: string | undefined) => !plugin || Capacitor.isPluginAvailable(plugin)

function makeSide<T>(sides: Sides<T>): T {
  if (!Capacitor.isNativePlatform()) return sides.browser()
  return sides.plugin && !isInstalled(sides.plugin) ? sides.withoutPlugin() : sides.phone()
}

/**
 * A facility of the phone, used like a plain object. The phone's side or the browser's is made at the first use, so
 * that nothing of it starts before the app needs it.
 */
export function definePort<T extends object>(sides: Sides<T>): T {
  const isControlled = Boolean(import.meta.env.VITE_HOST_OVERRIDE)
  const state: PortState = {
    faults: isControlled && sides.name ? faultsOf(sides.name) : new Map(),
    plugin: sides.plugin,
  }
  const port = new Proxy({} as T, {
    get(_target, name) {
      state.side ??= makeSide(sides)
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

/** False on a phone whose shell lacks the port's plugin. What only that plugin can do is then not offered. */
export const isSupported = (port: object): boolean =>
  !Capacitor.isNativePlatform() || isInstalled(stateOf(port).plugin)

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
