import { createContext, useCallback, useContext, useMemo, useSyncExternalStore } from 'react'
import {
  InjectorObjectContainer,
  type ObjectContainer,
  type ServiceKey,
} from '#/framework/vq/object_container.ts'

/** The container with the services, for all views of the app. Views outside of this context find no services. */
export const ServicesContext = createContext<ObjectContainer>(new InjectorObjectContainer())

/** Looks up a service that the view itself uses. Services for its bloc are looked up in `useBloc`. */
export function useService<T>(key: ServiceKey<T>, name?: string): T {
  const services = useContext(ServicesContext)
  // The view looks the service up only once, because some services are built anew for each lookup.
  return useMemo(() => services.getRequired(key, name), [services, key, name])
}

/**
 * Looks up a service whose area may load later. Until then the result is `undefined`. Don't use this for services that
 * are built anew for each lookup, because they would never be disposed.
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
