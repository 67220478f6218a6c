import { EventSubject } from '#/framework/vq/subject.ts'

/** Names an interface at run time. Made with `serviceKey`, it shares the interface's name. */
export interface ServiceKey<T> {
  readonly id: string
  /** Never set: it ties the key to its interface. */
  readonly type?: T
}

/** `id` is the interface's name behind its area's: two areas may give the same name. */
export const serviceKey = <T>(id: string): ServiceKey<T> => ({ id })

export type ServiceBuilder<T> = (container: ObjectContainer) => T

export interface ObjectContainer {
  /** Something has been registered: an area may come long after the first screen. */
  readonly registered: EventSubject
  /** Built by the first lookup and kept for the life of the process. */
  registerSingleton<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>, name?: string): void
  /** Built anew by every lookup; the caller owns and disposes it. */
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

/** The process-wide container, there once every area has registered its services. */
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
