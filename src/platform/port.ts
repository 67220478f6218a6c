import { Capacitor } from '@capacitor/core'
import { offerControl } from '#/platform/platform_control.ts'

/** How a test disturbs the calls of a port's operation: with an error, no answer, a late answer or another answer. */
export type Fault = { fail: unknown } | { hang: true } | { delayMs: number } | { answer: unknown }

type Faults = Map<string, Fault>

interface PortState {
  side?: object
  readonly faults: Faults
  readonly plugin?: string
}

type Sides<T> = {
  /** The name by which journeys disturb the port. */
  readonly name?: string
  readonly phone: () => T
  readonly browser: () => T
} & (
  | { readonly plugin?: undefined }
  | {
      /** The name of the native plugin behind the phone's side. The shell of the phone may not have it. */
      readonly plugin: string
      /** Makes the side for a phone without the plugin. */
      readonly withoutPlugin: () => T
    }
)

const states = new WeakMap<object, PortState>()
/** The faults that journeys have set, by the name of the port. They may do so before the port's code has loaded. */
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
 * Defines a port: an object through which the app uses the phone. Behind it is one side for phones and another for
 * browsers. The side is made at the first use, so that nothing starts before the app needs it.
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

/** False on a phone whose shell doesn't have the port's plugin. The app then hides what needs the plugin. */
export const isSupported = (port: object): boolean =>
  !Capacitor.isNativePlatform() || isInstalled(stateOf(port).plugin)

function setFault(faults: Faults, operation: string, fault: Fault | undefined): void {
  if (fault) faults.set(operation, fault)
  else faults.delete(operation)
}

/** For tests: replaces the side behind the port. `undefined` brings back the usual side. */
export function replaceSide<T extends object>(port: T, side: T | undefined): void {
  stateOf(port).side = side
}

/** For tests: disturbs an operation that returns a promise. Without a fault, the operation works again. */
export function disturb<T extends object>(port: T, operation: keyof T & string, fault?: Fault): void {
  setFault(stateOf(port).faults, operation, fault)
}

if (import.meta.env.VITE_HOST_OVERRIDE) {
  offerControl({ disturb: (port, operation, fault) => setFault(faultsOf(port), operation, fault) })
}
