import { useContext, useEffect, useRef } from 'react'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ServiceBuilder } from '#/framework/vq/object_container.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'

/** Far longer than React takes from drawing a view to mounting it. */
const LONGEST_MOUNT_MS = 10_000

interface Held<T> {
  bloc?: T
  isMounted: boolean
}

/**
 * Makes the view's bloc once, with the services that it needs, and disposes it when the view has gone:
 * `useBloc((it) => new NewsBloc(it.getRequired(INewsService)))`. To get another bloc, give the view a key.
 */
export function useBloc<T extends IDispose>(create: ServiceBuilder<T>): T {
  const services = useContext(ServicesContext)
  const held = useRef<Held<T>>({ isMounted: false }).current
  if (!held.bloc) {
    held.bloc = create(services)
    // While the code of a view inside this one is being loaded, React draws this one again and again, never mounts it
    // and forgets its blocs.
    setTimeout(disposeUnlessMounted, LONGEST_MOUNT_MS, held)
  }
  useEffect(() => {
    held.isMounted = true
    return () => {
      held.isMounted = false
      // StrictMode unmounts and mounts again in one go: the bloc must live through that.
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
