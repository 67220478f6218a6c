import { inTime } from '#/platform/in_time.ts'
import type { KeyValueStorePort } from '#/platform/key_value_store.ts'
import { Preferences, SecureStorage } from '#/platform/phone/plugins.ts'

/** The preferences have this value in place of a secret. It means that the secret is in the protected store. */
const isInVault = 'vault'
const longestVaultMs = 2000

/**
 * Keeps texts in the phone's preferences, and secret texts in its protected store. On iPhones, the protected store
 * remains when the user deletes the app, but the preferences don't. So a secret only counts if the preferences mention
 * it.
 */
export function textsInPreferences(
  secretKeys: readonly string[],
  preferences: Pick<typeof Preferences, 'keys' | 'get' | 'set' | 'remove'> = Preferences,
  vault = SecureStorage,
): KeyValueStorePort {
  /** Runs changes one after the other. Each takes two steps, which must not mix with those of another change. */
  let lastTurn: Promise<unknown> = Promise.resolve()
  function inTurn(change: () => Promise<void>): Promise<void> {
    const turn = lastTurn.then(change)
    lastTurn = turn.catch(() => {})
    return turn
  }

  async function read(key: string): Promise<string | null> {
    const { value } = await preferences.get({ key })
    if (value !== isInVault) return value
    // If the protected store doesn't answer, the app runs without the secret until the next start.
    return inTime('phone', longestVaultMs, vault.internalGetItem({ prefixedKey: key })).then(
      ({ data }) => data,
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
        await inTime('phone', longestVaultMs, vault.internalSetItem({ prefixedKey: key, data: value }))
        await preferences.set({ key, value: isInVault })
      })
    },
    remove(key) {
      if (!secretKeys.includes(key)) return preferences.remove({ key })
      return inTurn(async () => {
        await preferences.remove({ key })
        // If this fails, the secret stays, but no longer counts.
        await inTime('phone', longestVaultMs, vault.internalRemoveItem({ prefixedKey: key })).catch(() => {})
      })
    },
  }
}
