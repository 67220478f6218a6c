import { type ReactNode, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { onTestFinished } from 'vitest'
import {
  InjectorObjectContainer,
  Ioc,
  type ObjectContainer,
  type ServiceKey,
} from '#/framework/vq/object_container.ts'
import { ServicesContext } from '#/framework/vq/use_service.ts'

/**
 * For tests: shows a view until the test ends. The view and the code that it calls outside of React get their services
 * from the container given here.
 */
export function mount(
  view: ReactNode,
  { services = new InjectorObjectContainer() }: { services?: ObjectContainer } = {},
): { show(view: ReactNode): void; unmount(): void } {
  Ioc.use(services)
  const element = document.body.appendChild(document.createElement('div'))
  const root = createRoot(element)
  const unmount = () => {
    root.unmount()
    element.remove()
  }
  onTestFinished(unmount)
  const show = (next: ReactNode) =>
    root.render(
      <StrictMode>
        <ServicesContext value={services}>{next}</ServicesContext>
      </StrictMode>,
    )
  show(view)
  return { show, unmount }
}

/** For tests: makes a container with these services. Each service only needs the members that the test uses. */
export function servicesOf<T extends unknown[]>(
  ...given: { [I in keyof T]: readonly [ServiceKey<T[I]>, NoInfer<Partial<T[I]>>] }
): ObjectContainer {
  const container = new InjectorObjectContainer()
  for (const [key, service] of given) container.registerSingleton<unknown>(key, () => service)
  return container
}
