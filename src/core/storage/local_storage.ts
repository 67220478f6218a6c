import { flag, integer, number, texts } from '#/core/json/read_json.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { inTime } from '#/platform/in_time.ts'
import { type KeyValueStorePort, keyValueStore } from '#/platform/key_value_store.ts'
import { Listeners, type Stop } from '#/platform/listeners.ts'
import { type TabsPort, tabs } from '#/platform/tabs.ts'

/**
 * The phone only stores texts. Each text begins with the kind of its value, because 1 and 1.0, for example, would look
 * the same afterwards.
 */
type ValueKind = 'bool' | 'int' | 'double' | 'text' | 'list'

/**
 * How long the app waits for the phone to read everything, with the welcome picture on the screen, or to store a
 * change.
 */
const longestWaitMs = 10_000

const tabsTopic = 'storage'
interface Change {
  readonly key: string
  /** Undefined if the value was removed. */
  readonly text?: string
}

/** The app's storage. Each read decodes the stored text again, so that nobody can change a stored list in place. */
export class LocalStorage implements IStorage {
  private static opening: Promise<LocalStorage> | undefined

  /** Undefined if the stored values could not be read. Nothing is written then, so that they aren't overwritten. */
  private readonly store: KeyValueStorePort | undefined
  private readonly texts: Map<string, string>
  private readonly otherTabs: TabsPort | undefined
  private readonly changesElsewhere = new Listeners<string>()

  constructor(store: KeyValueStorePort | undefined, texts: Map<string, string>, otherTabs?: TabsPort) {
    this.store = store
    this.texts = texts
    this.otherTabs = otherTabs
    otherTabs?.onMessage(tabsTopic, (message) => this.takeOver(message as Change))
  }

  /**
   * Opens the storage, of which there is only one. If the browser stores nothing for a page, the values last until the
   * page is closed.
   */
  static init(): Promise<LocalStorage> {
    LocalStorage.opening ??= LocalStorage.open()
    return LocalStorage.opening
  }

  private static async open(): Promise<LocalStorage> {
    try {
      return new LocalStorage(
        keyValueStore,
        await inTime('phone', longestWaitMs, keyValueStore.readAll()),
        tabs,
      )
    } catch {
      // The stored values are ignored until the next start. If they came later, they would replace a user who has
      // logged in meanwhile, or be overwritten by the defaults of a new phone.
      return new LocalStorage(undefined, new Map(), tabs)
    }
  }

  get isRead(): boolean {
    return this.store !== undefined
  }

  has(key: string): boolean {
    return this.texts.has(key)
  }

  getBool(key: string): boolean | undefined
  getBool(key: string, defValue: boolean): boolean
  getBool(key: string, defValue?: boolean): boolean | undefined {
    return this.read(key, 'bool', (text) => flag(JSON.parse(text))) ?? defValue
  }

  putBool(key: string, value: boolean): Promise<boolean> {
    return this.write(key, 'bool', String(value))
  }

  getInt(key: string): number | undefined
  getInt(key: string, defValue: number): number
  getInt(key: string, defValue?: number): number | undefined {
    return this.read(key, 'int', (text) => integer(JSON.parse(text))) ?? defValue
  }

  putInt(key: string, value: number): Promise<boolean> {
    return this.write(key, 'int', String(value))
  }

  getDouble(key: string): number | undefined {
    return this.read(key, 'double', (text) => number(JSON.parse(text)))
  }

  putDouble(key: string, value: number): Promise<boolean> {
    return this.write(key, 'double', String(value))
  }

  getString(key: string): string | undefined {
    return this.read(key, 'text', (text) => text)
  }

  putString(key: string, value: string): Promise<boolean> {
    return this.write(key, 'text', value)
  }

  getStringList(key: string, defValue: string[] = []): string[] {
    return this.read(key, 'list', (text) => texts(JSON.parse(text))) ?? defValue
  }

  putStringList(key: string, value: string[]): Promise<boolean> {
    return this.write(key, 'list', JSON.stringify(value))
  }

  getJsonObject(key: string): unknown {
    return this.get(key, (json) => json)
  }

  get<T>(key: string, convert: (json: unknown) => T): T | undefined {
    return this.read(key, 'text', (text) => {
      const json: unknown = text ? JSON.parse(text) : undefined
      return json === undefined || json === null ? undefined : convert(json)
    })
  }

  put(key: string, value: unknown): Promise<boolean> {
    return this.putString(
      key,
      JSON.stringify(value ?? null, (_name, part) => part?.toJson?.() ?? part),
    )
  }

  remove(key: string): Promise<boolean> {
    this.texts.delete(key)
    return this.keep({ key })
  }

  onChangeElsewhere(key: string, hear: () => void): Stop {
    return this.changesElsewhere.add((changed) => {
      if (changed === key) hear()
    })
  }

  /**
   * A value that can't be read counts as absent, because the app must start even then. The log names the key only: the
   * value may be a secret.
   */
  private read<T>(key: string, kind: ValueKind, decode: (text: string) => T): T | undefined {
    const stored = this.texts.get(key)
    if (stored === undefined) return undefined
    try {
      if (!stored.startsWith(`${kind}:`)) throw new TypeError(`Not of the kind ${kind}`)
      return decode(stored.slice(kind.length + 1))
    } catch {
      console.warn(`The stored value of ${key} can't be read`)
      return undefined
    }
  }

  private write(key: string, kind: ValueKind, value: string): Promise<boolean> {
    const text = `${kind}:${value}`
    this.texts.set(key, text)
    return this.keep({ key, text })
  }

  private keep({ key, text }: Change): Promise<boolean> {
    if (!this.store) return Promise.resolve(false)
    const writing = text === undefined ? this.store.remove(key) : this.store.write(key, text)
    this.otherTabs?.tell(tabsTopic, { key, text } satisfies Change)
    return inTime('phone', longestWaitMs, writing).then(
      () => true,
      () => false,
    )
  }

  private takeOver({ key, text }: Change): void {
    if (text === undefined) this.texts.delete(key)
    else this.texts.set(key, text)
    this.changesElsewhere.tell(key)
  }
}
