import { LocalStorage } from '#/core/storage/local_storage.ts'
import type { TabsPort } from '#/platform/tabs.ts'

/** For tests: a storage that keeps its values in `phone`. To test a restart, call it again with the same `phone`. */
export function memoryStorage(phone = new Map<string, string>(), otherTabs?: TabsPort): LocalStorage {
  return new LocalStorage(
    {
      readAll: async () => phone,
      write: async (key, value) => void phone.set(key, value),
      remove: async (key) => void phone.delete(key),
    },
    new Map(phone),
    otherTabs,
  )
}

/** For tests: the storages of two tabs in one browser. */
export function memoryTabs(): [LocalStorage, LocalStorage] {
  const phone = new Map<string, string>()
  const hearers: ((message: unknown) => void)[] = []
  const openTab = (own: number) =>
    memoryStorage(phone, {
      tell: (_topic, message) => hearers[1 - own]?.(message),
      onMessage(_topic, hear) {
        hearers[own] = hear
        return () => {}
      },
    })
  return [openTab(0), openTab(1)]
}
