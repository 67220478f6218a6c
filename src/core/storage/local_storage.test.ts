/*
 * Tests the key-value store on maps in memory, on a phone side that fails and on one that answers
 * late. The phone keeps each value as a text that begins with its kind, such as text:A, and some
 * tests put such texts there themselves. LocalStorage.init opens the store once for each copy of
 * its module, so tests that need another opening reset the modules and import them again.
 */
import { describe, expect, test, vi } from 'vitest'
import { fields } from '#/core/json/read_json.ts'
import { LocalStorage } from '#/core/storage/local_storage.ts'
import { memoryStorage, memoryTabs } from '#/core/storage/memory_storage.ts'
import { keyValueStore } from '#/platform/key_value_store.ts'
import { replaceSide } from '#/platform/port.ts'

describe('The key-value store', () => {
  test('hands back every kind of value, at once and after a restart', () => {
    const phone = new Map<string, string>()
    const written = memoryStorage(phone)
    written.putBool('bool', false)
    written.putInt('int', -7)
    written.putDouble('double', 1)
    // Looks like a stored integer, but must come back as the text it is.
    written.putString('text', 'int:1')
    written.putStringList('list', ['a', ''])
    written.put('json', { a: 1, model: { toJson: () => ({ id: 2 }) } })
    written.putInt('gone', 1)
    written.remove('gone')
    // The second storage is made from the same map after all writes, as at a restart, so it has to
    // decode the texts that the first one left.
    for (const storage of [written, memoryStorage(phone)]) {
      expect(storage.getBool('bool', true)).toBe(false)
      expect(storage.getInt('int')).toBe(-7)
      expect(storage.getDouble('double')).toBe(1)
      expect(storage.getString('text')).toBe('int:1')
      expect(storage.getStringList('list')).toEqual(['a', ''])
      expect(storage.getJsonObject('json')).toEqual({ a: 1, model: { id: 2 } })
      expect(storage.getString('json')).toBe('{"a":1,"model":{"id":2}}')
      expect(storage.getInt('gone', 5)).toBe(5)
    }
  })

  test('gives the default, or nothing, for what was never stored', () => {
    const storage = memoryStorage()
    expect(storage.getBool('x')).toBeUndefined()
    expect(storage.getBool('x', false)).toBe(false)
    expect(storage.getInt('x')).toBeUndefined()
    expect(storage.getString('x')).toBeUndefined()
    expect(storage.getStringList('x')).toEqual([])
    const convert = vi.fn()
    // A stored JSON null counts as absent too, and the converter doesn't get to see it.
    for (const text of ['', 'null']) {
      storage.putString('x', text)
      expect(storage.get('x', convert)).toBeUndefined()
    }
    expect(convert).not.toHaveBeenCalled()
  })

  test('takes a value that can’t be read for absent, and logs its key alone', () => {
    const log = vi.spyOn(console, 'warn').mockImplementation(() => {})
    // The first entry has no number after its kind, and the other two are cut off.
    const storage = memoryStorage(
      new Map([
        ['int', 'int:se'],
        ['list', 'list:["secret"'],
        ['json', 'text:{"secret'],
      ]),
    )
    // An entry of another kind is treated like a damaged one: the caller gets the default.
    expect(storage.getBool('int', true)).toBe(true)
    expect(storage.getInt('int', 5)).toBe(5)
    expect(storage.getStringList('list')).toEqual([])
    expect(storage.getJsonObject('json')).toBeUndefined()
    // This value is stored intact; here it is the conversion that fails.
    storage.put('model', 7)
    expect(storage.get('model', fields)).toBeUndefined()
    // Only asks whether there is an entry, so the damaged one counts.
    expect([storage.has('json'), storage.has('nothing')]).toEqual([true, false])
    // One warning for each of the five failed reads: bool, int, list, JSON object and model.
    expect(log).toHaveBeenCalledTimes(5)
    expect(JSON.stringify(log.mock.calls)).not.toContain('secret')
  })

  test('refuses a value that has no JSON form', () => {
    const storage = memoryStorage()
    storage.putString('x', '{')
    // A bigint can't be turned into JSON. The error has to come before the write, so that the old
    // text survives.
    expect(() => storage.put('x', 1n)).toThrow(TypeError)
    expect(storage.getString('x')).toBe('{')
  })

  test('tells the other tabs what it has written', () => {
    const [first, second] = memoryTabs()
    // Reads the store while being told, which shows that the change is already visible then: 1
    // after the write, and the default 0 after the removal.
    const hear = vi.fn(() => second.getInt('x', 0))
    second.onChangeElsewhere('x', hear)
    first.putInt('x', 1)
    // Nobody listens to y in the second tab, so this adds no call, but the value must still arrive
    // there.
    first.putInt('y', 2)
    first.remove('x')
    expect(hear.mock.results.map(({ value }) => value)).toEqual([1, 0])
    expect(second.getInt('y')).toBe(2)
  })

  test('says when the phone could not keep a value, and goes on with it', async () => {
    const full = async () => {
      throw new Error('The phone is full')
    }
    const storage = new LocalStorage({ readAll: full, write: full, remove: full }, new Map())
    // The answer false is the only sign of the failure. The write doesn't throw, and the value can
    // be read for the rest of the run.
    expect(await storage.putInt('x', 1)).toBe(false)
    expect(storage.getInt('x')).toBe(1)
  })

  test('also opens if the browser stores nothing for the page', async () => {
    vi.resetModules()
    const { LocalStorage } = await import('#/core/storage/local_storage.ts')
    const storage = await LocalStorage.init()
    expect(await storage.putInt('x', 1)).toBe(false)
    expect(storage.getInt('x')).toBe(1)
  })

  // An answer after 9 seconds is still used, but after 10 seconds the store opens without one. It
  // then must not write to the phone, whose values it has never seen, so A stays there although
  // the app goes on with B.
  test.for([
    { name: 'waits for a slow phone', answerMs: 9000, before: 'A', kept: 'text:B' },
    {
      name: 'goes on without a phone that doesn’t answer, and changes nothing there',
      answerMs: 11_000,
      before: undefined,
      kept: 'text:A',
    },
  ])('$name', async ({ answerMs, before, kept }) => {
    vi.resetModules()
    vi.useFakeTimers()
    const { LocalStorage } = await import('#/core/storage/local_storage.ts')
    // These must come from the same fresh set of modules as LocalStorage. A side replaced in the
    // old copies would have no effect on it.
    const { keyValueStore } = await import('#/platform/key_value_store.ts')
    const { replaceSide } = await import('#/platform/port.ts')
    const phone = new Map([['user', 'text:A']])
    replaceSide(keyValueStore, {
      // Hands out a copy, so that the phone's map changes only through write and remove.
      readAll: () => new Promise((resolve) => setTimeout(() => resolve(new Map(phone)), answerMs)),
      write: async (key, text) => void phone.set(key, text),
      remove: async (key) => void phone.delete(key),
    })
    const opening = LocalStorage.init()
    await vi.advanceTimersByTimeAsync(10_000)
    const storage = await opening
    expect(storage.getString('user')).toBe(before)
    storage.putString('user', 'B')
    // In the second case the late answer arrives during this time. It must not bring A back in the
    // app.
    await vi.advanceTimersByTimeAsync(answerMs)
    expect(storage.getString('user')).toBe('B')
    expect(phone.get('user')).toBe(kept)
    vi.useRealTimers()
  })

  test('is opened only once in each run', async () => {
    // Uses the module from the top of the file, whose init no other test here calls.
    const readAll = vi.fn(async () => new Map([['deviceId', 'text:abc']]))
    replaceSide(keyValueStore, { readAll, write: async () => {}, remove: async () => {} })
    // The second call comes before the first has its answer, so the two must share an opening that
    // is still running.
    const [first, second] = await Promise.all([LocalStorage.init(), LocalStorage.init()])
    expect(second).toBe(first)
    expect(readAll).toHaveBeenCalledTimes(1)
    expect(first.getString('deviceId')).toBe('abc')
  })
})
