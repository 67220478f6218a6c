import { useContext, useEffect, useRef } from 'react'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ServiceBuilder } from '#/framework/vq/object_container.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'

/** The longest time between the first drawing of a view and its mounting. */
const LONGEST_MOUNT_MS = 10_000

interface Held<T> {
  bloc?: T
  isMounted: boolean
}

/**
 * Creates a bloc for a view, and disposes it when the view is removed. `create` gets the container with the services:
 * `useBloc((it) => new NewsBloc(it.getRequired(INewsService)))`. To create a new bloc for the same view, change its
 * key.
 */
export function useBloc<T extends IDispose>(create: ServiceBuilder<T>): T {
  const services = useContext(ServicesContext)
  const held = useRef<Held<T>>({ isMounted: false }).current
  if (!held.bloc) {
    held.bloc = create(services)
    // While React waits for the code of an inner view, it may draw this view several times without ever mounting it.
    // Each time it forgets the bloc, which then has to be disposed here.
    setTimeout(disposeUnlessMounted, LONGEST_MOUNT_MS, held)
  }
  useEffect(() => {
    held.isMounted = true
    return () => {
      held.isMounted = false
      // React's StrictMode unmounts a view and mounts it again at once. The bloc has to survive that.
      queueMicrotask(() => disposeUnlessMounted(held))
    }
  }, [held])
  return held.bloc
}

function disposeUnlessMounted(held: Held<IDispose>): void {
  if (held.isMounted) return
  held.bloc?.dispose()
  held.bloc = undefined
}
