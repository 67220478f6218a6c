import type { IStorage } from '#/framework/vq/storage.ts'

const mostMatches = 100

const pair = /("(?:[^"\\]|\\.)*")\s*:\s*("(?:[^"\\]|\\.)*")/g

/**
 * What the user chose for the latest matches, stored as a JSON object with the newest choice last. The text is read and
 * written by hand: JavaScript would sort the ids, and the oldest choice could no longer be found.
 */
export class MatchMemory {
  private readonly storage: IStorage
  private readonly storageKey: string

  constructor(storage: IStorage, storageKey: string) {
    this.storage = storage
    this.storageKey = storageKey
  }

  get(matchId: number): string | undefined {
    return this.read().get(String(matchId))
  }

  put(matchId: number, choice: string): void {
    const choices = this.read()
    choices.delete(String(matchId))
    choices.set(String(matchId), choice)
    const latest = [...choices].slice(-mostMatches)
    const members = latest.map((member) => member.map((text) => JSON.stringify(text)).join(':'))
    void this.storage.putString(this.storageKey, `{${members.join()}}`)
  }

  private read(): Map<string, string> {
    const text = this.storage.getString(this.storageKey) ?? ''
    return new Map([...text.matchAll(pair)].map(([, id, choice]) => [JSON.parse(id!), JSON.parse(choice!)]))
  }
}
