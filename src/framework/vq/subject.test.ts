/*
 * Checks when and in which order subjects deliver their values. The tests subscribe and publish in
 * one stretch of synchronous code, let the microtasks run, and then compare what was heard. A
 * published value can be read from the subject at once, although its listeners hear of it later.
 */
import { combineLatest } from 'rxjs'
import { expect, test, vi } from 'vitest'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Collects everything that the subject publishes from now on. */
function hear<T>(subject: ValueSubject<T> | EventSubject<T>): unknown[] {
  const heard: unknown[] = []
  subject.subscribe({ next: (value) => heard.push(value), complete: () => heard.push('end') })
  return heard
}

/**
 * The subjects have queued their microtasks before a test awaits this promise, so the test goes on
 * after those deliveries.
 */
const delivered = () => Promise.resolve()

test('a listener of a new user already finds the token', async () => {
  const user = new ValueSubject<string>()
  const token = new ValueSubject<string>()
  const heard: unknown[] = []
  user.subscribe((name) => heard.push(name, token.value))
  token.subscribe((text) => heard.push(text))
  user.next('Mei')
  token.next('t1')
  expect(heard).toEqual([])
  await delivered()
  // The first 't1' was read from `token.value` by the listener of the user. The second one is the
  // token's own delivery.
  expect(heard).toEqual(['Mei', 't1', 't1'])
})

test('every listener hears the latest value once, then each new one in order', async () => {
  const subject = new ValueSubject<number>()
  const early = hear(subject)
  subject.next(1)
  subject.next(2)
  // At this point 2 is held, and the deliveries of 1 and 2 are queued for the earlier listeners.
  // So this listener gets 2 by replay, and gets it once.
  const late = hear(subject)
  subject.next(3)
  expect(subject.value).toBe(3)
  await delivered()
  expect(early).toEqual([1, 2, 3])
  expect(late).toEqual([2, 3])
})

test('an event is heard only by those who listened before it', async () => {
  const subject = new EventSubject<string>()
  const early = hear(subject)
  subject.next('goal')
  const late = hear(subject)
  await delivered()
  expect(early).toEqual(['goal'])
  expect(late).toEqual([])
})

test('tells an absent value from none', async () => {
  const empty = new ValueSubject<string | undefined>()
  // An explicit `undefined` still counts as a constructor argument, so it is held as a value.
  const absent = new ValueSubject<string | undefined>(undefined)
  const [heardOfEmpty, heardOfAbsent] = [hear(empty), hear(absent)]
  await delivered()
  expect([empty.hasValue, heardOfEmpty]).toEqual([false, []])
  expect([absent.hasValue, heardOfAbsent]).toEqual([true, [undefined]])
})

test('after it is closed its listeners end with what was told before, and nothing more is heard', async () => {
  const subject = new ValueSubject('last')
  const heard = hear(subject)
  subject.next('very last')
  subject.close()
  subject.next('late')
  const late = hear(subject)
  await delivered()
  expect(heard).toEqual(['last', 'very last', 'end'])
  expect(late).toEqual(['very last', 'end'])
  expect(subject.hasListeners).toBe(false)
})

test('a listener that left hears nothing, not even what was on its way', async () => {
  const subject = new ValueSubject(1)
  const listener = vi.fn()
  const subscription = subject.subscribe(listener)
  subject.next(2)
  // The replay of 1 and the delivery of 2 are still queued here. Both will run, but an
  // unsubscribed RxJS subscriber ignores them.
  subscription.unsubscribe()
  await delivered()
  expect(listener).not.toHaveBeenCalled()
  expect(subject.hasListeners).toBe(false)
})

test('works with the operators of streams', async () => {
  const [home, away] = [new ValueSubject(0), new ValueSubject<number>()]
  const scores: string[] = []
  // Nothing comes out until both subjects have delivered. Home replays 0, away delivers 1, which
  // gives "0:1", and then home delivers 2.
  combineLatest([home, away]).subscribe(([h, a]) => scores.push(`${h}:${a}`))
  away.next(1)
  home.next(2)
  await delivered()
  expect(scores).toEqual(['0:1', '2:1'])
})
