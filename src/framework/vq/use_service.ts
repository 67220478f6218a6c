import { createContext, useCallback, useContext, useMemo, useSyncExternalStore } from 'react'
import {
  InjectorObjectContainer,
  type ObjectContainer,
  type ServiceKey,
} from '#/framework/vq/object_container.ts'

/** Stands around all that the app draws. What is drawn outside of it finds no service. */
export const ServicesContext = createContext<ObjectContainer>(new InjectorObjectContainer())

/** A service for the view itself. What only its bloc needs, the bloc gets from the container: see `useBloc`. */
export function useService<T>(key: ServiceKey<T>, name?: string): T {
  const services = useContext(ServicesContext)
  // Looked up once for the view's life: some are built anew by every lookup.
  return useMemo(() => services.getRequired(key, name), [services, key, name])
}

/**
 * One that a view can do without until the area that has it is there. Of services that are built anew by every lookup
 * nobody would dispose these.
 */
export function useLaterService<T>(key: ServiceKey<T>): T | undefined {
  const services = useContext(ServicesContext)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = services.registered.subscribe(onChange)
      return () => subscription.unsubscribe()
    },
    [services],
  )
  return useSyncExternalStore(subscribe, () => services.get(key))
}
