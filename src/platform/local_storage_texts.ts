import type { KeyValueStorePort } from '#/platform/key_value_store.ts'

const prefix = 'kairon.'
/** `index.html` reads this text before the first paint. Only `localStorage` can answer so early. */
const firstPaintKey = 'Appearance.themeMode'
/**
 * Stored when all texts have moved. Texts that the browser has deleted can come back if its process is killed, and must
 * not be moved again.
 */
const movedKey = 'Storage.isMoved'

/** Gives no texts if the browser doesn't let the page store anything. */
function readLocalStorage(): [key: string, text: string][] {
  try {
    return Object.entries(localStorage).flatMap(([key, text]) =>
      key.startsWith(prefix) ? [[key.slice(prefix.length), text]] : [],
    )
  } catch {
    return []
  }
}

/**
 * Ignores errors of `localStorage`, which may be full or forbidden. All that can happen is a flash at the next start.
 */
function tryTo(change: () => void): void {
  try {
    change()
  } catch {}
}

const copyForFirstPaint = (text: string) => tryTo(() => localStorage.setItem(prefix + firstPaintKey, text))

/** Moves the texts that earlier versions of the app stored in `localStorage` into another store. */
export function textsFromLocalStorage(store: KeyValueStorePort): KeyValueStorePort {
  async function move(texts: readonly [key: string, text: string][]): Promise<void> {
    await Promise.all(texts.map(([key, text]) => store.write(key, text)))
    await store.write(movedKey, 'bool:true')
  }

  return {
    async readAll() {
      const texts = await store.readAll()
      const left = readLocalStorage()
      const forget = () => {
        for (const [key] of left) if (key !== firstPaintKey) localStorage.removeItem(prefix + key)
      }
      const themeMode = texts.get(firstPaintKey)
      if (themeMode) copyForFirstPaint(themeMode)
      if (texts.has(movedKey)) forget()
      else if (left.length > 0) {
        const missing = left.filter(([key]) => !texts.has(key))
        for (const [key, text] of missing) texts.set(key, text)
        // The app starts without waiting for this. If it fails, the next start tries again.
        move(missing).then(forget, () => {})
      }
      return texts
    },
    write(key, text) {
      if (key === firstPaintKey) copyForFirstPaint(text)
      return store.write(key, text)
    },
    async remove(key) {
      // Otherwise the next start would move the text again, if moving has failed so far.
      tryTo(() => localStorage.removeItem(prefix + key))
      await store.remove(key)
    },
  }
}
