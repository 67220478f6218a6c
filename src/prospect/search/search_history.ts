/*
 * Keeps the searched keywords in the storage as one list, without duplicates and cut to ten.
 */
import type { IStorage } from '#/framework/vq/storage.ts'

const historyKey = 'Prospect.prospectSearchRecord'
const mostKeywords = 10

/** The earlier searches on this phone, the newest first. */
export const SearchHistory = {
  read: (storage: IStorage): readonly string[] => storage.getStringList(historyKey),

  add(storage: IStorage, keyword: string): void {
    // Taking the keyword out first moves a repeated one to the front: "a" added to "b", "a" gives
    // "a", "b".
    const others = SearchHistory.read(storage).filter((it) => it !== keyword)
    void storage.putStringList(historyKey, [keyword, ...others].slice(0, mostKeywords))
  },

  clear: (storage: IStorage): void => void storage.putStringList(historyKey, []),
}
