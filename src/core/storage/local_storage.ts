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

  getBool(key: string): boolean | undefined
  getBool(key: string, defValue: boolean): boolean
  getBool(key: string, defValue?: boolean): boolean | undefined {
    const text = this.read(key, 'bool')
    return text === undefined ? defValue : text === 'true'
  }

  putBool(key: string, value: boolean): Promise<boolean> {
    return this.write(key, 'bool', String(value))
  }

  getInt(key: string): number | undefined
  getInt(key: string, defValue: number): number
  getInt(key: string, defValue?: number): number | undefined {
    const text = this.read(key, 'int')
    return text === undefined ? defValue : Number(text)
  }

  putInt(key: string, value: number): Promise<boolean> {
    return this.write(key, 'int', String(value))
  }

  getDouble(key: string): number | undefined {
    const text = this.read(key, 'double')
    return text === undefined ? undefined : Number(text)
  }

  putDouble(key: string, value: number): Promise<boolean> {
    return this.write(key, 'double', String(value))
  }

  getString(key: string): string | undefined {
    return this.read(key, 'text')
  }

  putString(key: string, value: string): Promise<boolean> {
    return this.write(key, 'text', value)
  }

  getStringList(key: string, defValue: string[] = []): string[] {
    const text = this.read(key, 'list')
    return text === undefined ? defValue : JSON.parse(text)
  }

  putStringList(key: string, value: string[]): Promise<boolean> {
    return this.write(key, 'list', JSON.stringify(value))
  }

  getJsonObject(key: string): unknown {
    const text = this.getString(key)
    return text ? (JSON.parse(text) ?? undefined) : undefined
  }

  get<T>(key: string, convert: (json: unknown) => T): T | undefined {
    const json = this.getJsonObject(key)
    return json === undefined ? undefined : convert(json)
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

  private read(key: string, kind: ValueKind): string | undefined {
    const text = this.texts.get(key)
    if (text === undefined) return undefined
    if (!text.startsWith(`${kind}:`)) throw new TypeError(`The stored value of ${key} is no ${kind}`)
    return text.slice(kind.length + 1)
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
