/** Names an interface at run time. Made with `serviceKey`, it shares the interface's name. */
export interface ServiceKey<T> {
  readonly id: string
  /** Never set: it ties the key to its interface. */
  readonly type?: T
}

/** `id` is the interface's name behind its area's: three areas have an `INoteRepository`. */
export const serviceKey = <T>(id: string): ServiceKey<T> => ({ id })

export type ServiceBuilder<T> = (container: ObjectContainer) => T

export interface ObjectContainer {
  /** Built by the first lookup and kept for the life of the process. */
  registerSingleton<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>, name?: string): void
  /** Built anew by every lookup; the caller owns and disposes it. */
  register<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>): void
  get<T>(key: ServiceKey<T>): T | undefined
  getRequired<T>(key: ServiceKey<T>, name?: string): T
}

export class NotDefinedError extends Error {
  constructor(key: ServiceKey<unknown>) {
    super(`${key.id} is not registered`)
  }
}

export class AlreadyDefinedError extends Error {
  constructor(key: ServiceKey<unknown>) {
    super(`${key.id} is registered already`)
  }
}

export class CircularDependencyError extends Error {
  constructor(key: ServiceKey<unknown>) {
    super(`${key.id} needs itself to be built`)
  }
}

interface Registration {
  build: () => unknown
  isSingleton: boolean
  instance?: { value: unknown }
  isResolving: boolean
}

export class InjectorObjectContainer implements ObjectContainer {
  private registrations = new Map<string, Registration>()

  registerSingleton<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>, name = ''): void {
    this.add(key, name, builder, true)
  }

  register<T>(key: ServiceKey<T>, builder: ServiceBuilder<T>): void {
    this.add(key, '', builder, false)
  }

  get<T>(key: ServiceKey<T>): T | undefined {
    return this.registrations.has(this.nameOf(key, '')) ? this.getRequired(key) : undefined
  }

  getRequired<T>(key: ServiceKey<T>, name = ''): T {
    const registration = this.registrations.get(this.nameOf(key, name))
    if (!registration) throw new NotDefinedError(key)
    if (registration.instance) return registration.instance.value as T
    if (registration.isResolving) throw new CircularDependencyError(key)
    registration.isResolving = true
    try {
      const value = registration.build()
      if (registration.isSingleton) registration.instance = { value }
      return value as T
    } finally {
      registration.isResolving = false
    }
  }

  private add<T>(key: ServiceKey<T>, name: string, builder: ServiceBuilder<T>, isSingleton: boolean): void {
    const id = this.nameOf(key, name)
    if (this.registrations.has(id)) throw new AlreadyDefinedError(key)
    this.registrations.set(id, { build: () => builder(this), isSingleton, isResolving: false })
  }

  private nameOf(key: ServiceKey<unknown>, name: string): string {
    return `${key.id}#${name}`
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
