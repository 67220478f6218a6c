import type { KeyValueStorePort } from '#/platform/key_value_store.ts'

const prefix = 'kairon.'
/** `index.html` needs it before the first paint, when no other store can answer. */
const firstPaintKey = 'Appearance.themeMode'
/** Stored once everything has moved: what the browser then deletes can come back when its process ends. */
const movedKey = 'Storage.isMoved'

/** Nothing where the browser lets the page keep nothing. */
function readLocalStorage(): [key: string, text: string][] {
  try {
    return Object.entries(localStorage).flatMap(([key, text]) =>
      key.startsWith(prefix) ? [[key.slice(prefix.length), text]] : [],
    )
  } catch {
    return []
  }
}

/** The other places go on without it: a full or forbidden `localStorage` only makes the next start flash. */
function tryTo(change: () => void): void {
  try {
    change()
  } catch {}
}

const copyForFirstPaint = (text: string) => tryTo(() => localStorage.setItem(prefix + firstPaintKey, text))

/** The store, into which the texts move that earlier versions have left in `localStorage`. */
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
        // The start doesn't wait for it. What fails stays where it is until the next one.
        move(missing).then(forget, () => {})
      }
      return texts
    },
    write(key, text) {
      if (key === firstPaintKey) copyForFirstPaint(text)
      return store.write(key, text)
    },
    async remove(key) {
      // Or it would come back as long as the move fails.
      tryTo(() => localStorage.removeItem(prefix + key))
      await store.remove(key)
    },
  }
}
