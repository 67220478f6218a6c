import { Capacitor } from '@capacitor/core'
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { definePort, disturb, isSupported, replaceSide } from '#/platform/port.ts'

class Counter {
  private count = 0
  async next() {
    return ++this.count
  }
}
const never = () => {
  throw new Error('Not on a phone')
}

afterEach(() => vi.useRealTimers())

test('a side is made at the first use, once, and keeps its own state', async () => {
  const browser = vi.fn(() => new Counter())
  const port = definePort<Counter>({ phone: never, browser })
  expect(browser).not.toHaveBeenCalled()
  const { next } = port
  expect([await next(), await port.next()]).toEqual([1, 2])
  expect(browser).toHaveBeenCalledTimes(1)
})

test.each([
  { plugin: 'installed', next: 1, isOffered: true },
  { plugin: 'missing', next: 100, isOffered: false },
])('on a phone whose plugin is $plugin', async ({ plugin, next, isOffered }) => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.spyOn(Capacitor, 'isPluginAvailable').mockImplementation((name) => name === 'installed')
  onTestFinished(() => void vi.restoreAllMocks())
  const port = definePort<Counter>({
    phone: () => new Counter(),
    browser: never,
    plugin,
    withoutPlugin: () => Object.assign(new Counter(), { next: async () => 100 }),
  })
  expect([await port.next(), isSupported(port)]).toEqual([next, isOffered])
})

describe('a disturbed operation', () => {
  test('fails, answers something else, and works again', async () => {
    const port = definePort<Counter>({ phone: never, browser: () => new Counter() })
    disturb(port, 'next', { fail: new Error('No signal') })
    await expect(port.next()).rejects.toThrow('No signal')
    disturb(port, 'next', { answer: 70 })
    expect(await port.next()).toBe(70)
    disturb(port, 'next')
    expect(await port.next()).toBe(1)
  })

  test('hangs, or comes late', async () => {
    vi.useFakeTimers()
    const port = definePort<Counter>({ phone: never, browser: () => new Counter() })
    const answers: string[] = []
    disturb(port, 'next', { hang: true })
    void port.next().then(() => answers.push('hanging'))
    disturb(port, 'next', { delayMs: 500 })
    void port.next().then((it) => answers.push(`late ${it}`))
    await vi.advanceTimersByTimeAsync(499)
    expect(answers).toEqual([])
    await vi.advanceTimersByTimeAsync(100_000)
    expect(answers).toEqual(['late 1'])
  })
})

test('journeys disturb a port by its name, even before it is there', async () => {
  globalThis.platformControl!.disturb('counter', 'next', { answer: 5 })
  const port = definePort<Counter>({ name: 'counter', phone: never, browser: () => new Counter() })
  expect(await port.next()).toBe(5)
})

test('a test puts its own side in', async () => {
  const port = definePort<Counter>({ phone: never, browser: never })
  replaceSide(port, Object.assign(new Counter(), { next: async () => 9 }))
  expect(await port.next()).toBe(9)
})
