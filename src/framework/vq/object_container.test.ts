/*
 * Covers the lifetimes of services, their names, circular needs, failed builders and the global
 * `Ioc`. Each test but the last fills a container of its own, so registrations don't clash.
 */
import { expect, test, vi } from 'vitest'
import {
  AlreadyDefinedError,
  CircularDependencyError,
  InjectorObjectContainer,
  Ioc,
  NotDefinedError,
  serviceKey,
} from '#/framework/vq/object_container.ts'

const IClock = serviceKey<{ now: number }>('test.IClock')
const ICalendar = serviceKey<object>('test.ICalendar')

test('builds a singleton once, when it is first asked for, and a transient every time', () => {
  const container = new InjectorObjectContainer()
  const build = vi.fn(() => ({ now: 1 }))
  container.registerSingleton(IClock, build)
  container.register(ICalendar, () => ({}))
  expect(build).not.toHaveBeenCalled()
  expect(container.getRequired(IClock)).toBe(container.get(IClock))
  expect(container.getRequired(ICalendar)).not.toBe(container.get(ICalendar))
})

test('keeps the registrations of one interface apart by their names', () => {
  const container = new InjectorObjectContainer()
  container.registerSingleton(IClock, () => ({ now: 1 }), 'home')
  container.registerSingleton(IClock, () => ({ now: 2 }), 'away')
  // A lookup without a name doesn't fall back to a named registration.
  expect(container.get(IClock)).toBeUndefined()
  expect(container.getRequired(IClock, 'away').now).toBe(2)
  expect(() => container.getRequired(IClock)).toThrow(NotDefinedError)
  expect(() => container.registerSingleton(IClock, () => ({ now: 3 }), 'home')).toThrow(AlreadyDefinedError)
  // The refused registration must not have replaced the first one.
  expect(container.getRequired(IClock, 'home').now).toBe(1)
})

test('refuses a service that needs itself, and still builds the others', () => {
  const container = new InjectorObjectContainer()
  // The two builders ask for each other, so a lookup of either comes back to itself.
  container.registerSingleton(IClock, (c) => ({ now: Number(c.getRequired(ICalendar)) }))
  container.register(ICalendar, (c) => c.getRequired(IClock))
  container.register(serviceKey('test.IOther'), () => 'other')
  expect(() => container.getRequired(IClock)).toThrow(CircularDependencyError)
  // The error names the service where the circle closes. It would name the clock here if the
  // failed lookup before had left the clock marked as being built.
  expect(() => container.getRequired(ICalendar)).toThrow('test.ICalendar')
  // This key is a new object, yet it finds the service, because registrations are kept by the
  // key's id.
  expect(container.getRequired(serviceKey('test.IOther'))).toBe('other')
})

test('builds a singleton again after its builder failed', () => {
  const container = new InjectorObjectContainer()
  const build = vi.fn(() => ({ now: 1 }))
  // Only the first call fails. No instance is kept from it, so the next lookup calls the builder
  // again.
  build.mockImplementationOnce(() => {
    throw new Error('no storage yet')
  })
  container.registerSingleton(IClock, build)
  expect(() => container.getRequired(IClock)).toThrow('no storage yet')
  expect(container.getRequired(IClock).now).toBe(1)
})

test('the process-wide container answers once it is there', () => {
  // This has to run before any `Ioc.use` in this file, since the container can be replaced but not
  // taken away.
  expect(() => Ioc.get(IClock)).toThrow()
  Ioc.use(new InjectorObjectContainer())
  expect(Ioc.get(IClock)).toBeUndefined()
})
