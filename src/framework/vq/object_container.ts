import { EventSubject } from '#/framework/vq/subject.ts'

/** Stands for an interface at run time, when TypeScript's interfaces no longer exist. It has the interface's name. */
export interface ServiceKey<T> {
  readonly id: string
  /** Never has a value. It only tells TypeScript to which interface the key belongs. */
  readonly type?: T
}

/** `id` is the name of the interface, with its area before it. Two areas may have interfaces of the same name. */
export const serviceKey = <T>(id: string): ServiceKey<T> => ({ id })

export type ServiceBuilder<T> = (container: ObjectContainer) => T

export interface ObjectContainer {
  /** Reports each new service. Some areas load long after the first screen. */
  readonly registered: EventSubject
  /** Registers a service that is built when it is first looked up, and then kept until the app ends. */
  registerSingleton<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>, name?: string): void
  /** Registers a service that is built anew for each lookup. The caller has to dispose it. */
  register<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>): void
  get<T>(key: ServiceKey<T>): T | undefined
  getRequired<T>(key: ServiceKey<T>, name?: string): T
}

const nameOf = (key: ServiceKey<unknown>, name = '') => (name ? `${key.id} "${name}"` : key.id)

export class NotDefinedError extends Error {
  constructor(key: ServiceKey<unknown>, name?: string) {
    super(`${nameOf(key, name)} is not registered`)
  }
}

export class AlreadyDefinedError extends Error {
  constructor(key: ServiceKey<unknown>, name?: string) {
    super(`${nameOf(key, name)} is registered already`)
  }
}

export class CircularDependencyError extends Error {
  constructor(key: ServiceKey<unknown>, name?: string) {
    super(`${nameOf(key, name)} needs itself to be built`)
  }
}

interface Registration {
  readonly build: () => unknown
  isResolving: boolean
}

export class InjectorObjectContainer implements ObjectContainer {
  readonly registered = new EventSubject()
  private readonly registrations = new Map<string, Registration>()

  registerSingleton<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>, name?: string): void {
    let instance: T | undefined
    this.add(key, () => (instance ??= builder(this)), name)
  }

  register<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>): void {
    this.add(key, () => builder(this))
  }

  get<T>(key: ServiceKey<T>): T | undefined {
    return this.registrations.has(nameOf(key)) ? this.getRequired(key) : undefined
  }

  getRequired<T>(key: ServiceKey<T>, name?: string): T {
    const registration = this.registrations.get(nameOf(key, name))
    if (!registration) throw new NotDefinedError(key, name)
    if (registration.isResolving) throw new CircularDependencyError(key, name)
    registration.isResolving = true
    try {
      return registration.build() as T
    } finally {
      registration.isResolving = false
    }
  }

  private add(key: ServiceKey<unknown>, build: () => unknown, name?: string): void {
    const id = nameOf(key, name)
    if (this.registrations.has(id)) throw new AlreadyDefinedError(key, name)
    this.registrations.set(id, { build, isResolving: false })
    this.registered.next()
  }
}

let current: ObjectContainer | undefined

/** The container of the whole app. It exists when the areas of the first screen have registered their services. */
export const Ioc = {
  use(container: ObjectContainer): void {
    current = container
  },
  get container(): ObjectContainer {
    if (!current) throw new Error('No service can be looked up before the app is configured')
    return current
  },
  get: <T>(key: ServiceKey<T>): T | undefined => Ioc.container.get(key),
  getRequired: <T>(key: ServiceKey<T>, name?: string): T => Ioc.container.getRequired(key, name),
}
