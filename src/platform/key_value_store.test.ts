import { beforeEach, expect, test, vi } from 'vitest'
import type { KeyValueStorePort } from '#/platform/key_value_store.ts'
import { textsFromLocalStorage } from '#/platform/local_storage_texts.ts'
import { textsInPreferences } from '#/platform/phone/texts_in_preferences.ts'

const hang = () => new Promise<never>(() => {})

/** Imitates a phone on which the app can be started several times. */
function createPhone() {
  const preferences = new Map<string, string>()
  const vault = new Map<string, string>()
  const getSecret = vi.fn(async ({ prefixedKey }: { prefixedKey: string }) => ({
    data: vault.get(prefixedKey) ?? null,
  }))
  const start = () =>
    textsInPreferences(
      ['token'],
      {
        keys: async () => ({ keys: [...preferences.keys()] }),
        get: async ({ key }) => ({ value: preferences.get(key) ?? null }),
        set: async ({ key, value }) => void preferences.set(key, value),
        remove: async ({ key }) => void preferences.delete(key),
      },
      {
        internalGetItem: getSecret,
        internalSetItem: async ({ prefixedKey, data }) => void vault.set(prefixedKey, data),
        internalRemoveItem: async ({ prefixedKey }) => vault.delete(prefixedKey),
      },
    )
  return { preferences, vault, getSecret, start }
}

test('On a phone the secret lies in the protected store alone, and counts for this installation alone', async () => {
  const phone = createPhone()
  const texts = phone.start()
  await Promise.all([
    texts.write('theme', 'dark'),
    texts.write('token', 'first'),
    texts.remove('token'),
    texts.write('token', 'second'),
  ])
  expect([...phone.preferences.values()].join()).not.toContain('second')
  expect(await phone.start().readAll()).toEqual(new Map(Object.entries({ theme: 'dark', token: 'second' })))

  phone.preferences.clear()
  expect(await phone.start().readAll()).toEqual(new Map())
})

test.each([
  ['fails', () => Promise.reject(new Error('The phone is locked'))],
  ['gives no answer', hang],
])('A protected store that %s holds up no start and loses nothing', async (_how, answer) => {
  vi.useFakeTimers()
  const phone = createPhone()
  await phone.start().write('theme', 'dark')
  await phone.start().write('token', 'secret')
  phone.getSecret.mockImplementationOnce(answer)
  const reading = phone.start().readAll()
  await vi.advanceTimersByTimeAsync(2000)
  expect(await reading).toEqual(new Map([['theme', 'dark']]))
  expect((await phone.start().readAll()).get('token')).toBe('secret')
  vi.useRealTimers()
})

let disk: Map<string, string>
let old: Record<string, string>
const write = vi.fn<KeyValueStorePort['write']>()
const start = () =>
  textsFromLocalStorage({
    readAll: async () => new Map(disk),
    write,
    remove: async (key) => void disk.delete(key),
  })

beforeEach(() => {
  disk = new Map()
  write.mockImplementation(async (key, text) => void disk.set(key, text))
  old = { 'kairon.token': 'text:a', 'kairon.Appearance.themeMode': 'int:2', other: 'x' }
  const methods = {
    setItem: (key: string, text: string) => Object.assign(old, { [key]: text }),
    removeItem: (key: string) => delete old[key],
  }
  for (const [name, value] of Object.entries(methods)) Object.defineProperty(old, name, { value })
  vi.stubGlobal('localStorage', old)
})

test('What earlier versions have kept moves over once; a copy of the theme stays', async () => {
  expect((await start().readAll()).get('token')).toBe('text:a')
  await vi.waitFor(() => expect(old).toEqual({ 'kairon.Appearance.themeMode': 'int:2', other: 'x' }))

  await start().remove('token')
  await start().write('Appearance.themeMode', 'int:1')
  expect(old['kairon.Appearance.themeMode']).toBe('int:1')
  // The browser had deleted this text, but was killed before that was on the disk. So the text is back.
  old['kairon.token'] = 'text:a'
  const texts = await start().readAll()
  expect(texts.has('token')).toBe(false)
  expect(texts.get('Appearance.themeMode')).toBe('int:1')
  expect(old['kairon.token']).toBeUndefined()
})

test('A move that was broken off loses nothing and brings nothing back', async () => {
  write.mockRejectedValueOnce(new Error('The phone is full'))
  const texts = await start().readAll()
  expect(texts.get('token')).toBe('text:a')
  await new Promise((resolve) => setTimeout(resolve))
  expect(old['kairon.token']).toBe('text:a')

  await start().remove('token')
  expect((await start().readAll()).has('token')).toBe(false)
})
