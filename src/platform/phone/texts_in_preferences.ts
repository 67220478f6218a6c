import { inTime } from '#/platform/in_time.ts'
import type { KeyValueStorePort } from '#/platform/key_value_store.ts'
import { Preferences, SecureStorage } from '#/platform/phone/plugins.ts'

/** Lies among the preferences in place of a secret. */
const isInVault = 'vault'
const longestVaultMs = 2000

/**
 * Texts in the phone's preferences, the secret ones in its protected store. On iPhones that store outlives the app, so
 * it counts only where the preferences speak of it: they go with the app.
 */
export function textsInPreferences(
  secretKeys: readonly string[],
  preferences: Pick<typeof Preferences, 'keys' | 'get' | 'set' | 'remove'> = Preferences,
  vault: Pick<typeof SecureStorage, 'get' | 'set' | 'remove'> = SecureStorage,
): KeyValueStorePort {
  /** A secret is changed in two steps, which must not mix with those of the next change. */
  let lastTurn: Promise<unknown> = Promise.resolve()
  function inTurn(change: () => Promise<void>): Promise<void> {
    const turn = lastTurn.then(change)
    lastTurn = turn.catch(() => {})
    return turn
  }

  async function read(key: string): Promise<string | null> {
    const { value } = await preferences.get({ key })
    if (value !== isInVault) return value
    // Without an answer the secret is missing until the next start, and stays where it is.
    return inTime('phone', longestVaultMs, vault.get({ key })).then(
      (secret) => secret.value,
      () => null,
    )
  }

  return {
    async readAll() {
      const { keys } = await preferences.keys()
      const texts = new Map<string, string>()
      const readInto = async (key: string) => {
        const text = await read(key)
        if (text !== null) texts.set(key, text)
      }
      await Promise.all(keys.map(readInto))
      return texts
    },
    write(key, value) {
      if (!secretKeys.includes(key)) return preferences.set({ key, value })
      return inTurn(async () => {
        await inTime('phone', longestVaultMs, vault.set({ key, value }))
        await preferences.set({ key, value: isInVault })
      })
    },
    remove(key) {
      if (!secretKeys.includes(key)) return preferences.remove({ key })
      return inTurn(async () => {
        await preferences.remove({ key })
        // It refuses to remove what isn't there.
        await inTime('phone', longestVaultMs, vault.remove({ key })).catch(() => {})
      })
    },
  }
}
