import type { IAppService } from '#/core/contract/app_service.ts'
import { readMembers } from '#/core/json/json_members.ts'
import { time } from '#/core/json/read_json.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import {
  type DatabaseContentModel,
  readDatabaseContent,
} from '#/match_database/model/database_content_model.ts'

const lifetimeMs = 7 * 24 * 3_600_000

interface ContentInfo {
  readonly saveTime: Date
  readonly languageType: LanguageType
  readonly content: DatabaseContentModel
}

const infoMembers = { saveTime: time, languageType: LanguageType.of, content: readDatabaseContent }

export type FetchDatabaseContent = (language: LanguageType) => Promise<Result<DatabaseContentModel>>

/** Has the index of one sport's leagues. The phone stores it too, so that the database opens at once. */
export class DatabaseContentService {
  /** The index in the app's language. An old index, or one in another language, stays until the new one has come. */
  readonly contentSubject = new ValueSubject<DatabaseContentModel | undefined>(undefined)
  private info: ContentInfo | undefined
  private readonly loads = new Map<LanguageType, Promise<Result<DatabaseContentModel>>>()
  private readonly appService: IAppService
  private readonly storage: IStorage
  private readonly storageKey: string
  private readonly fetch: FetchDatabaseContent

  constructor(appService: IAppService, storage: IStorage, storageKey: string, fetch: FetchDatabaseContent) {
    this.appService = appService
    this.storage = storage
    this.storageKey = storageKey
    this.fetch = fetch
    this.info = this.readStored()
    if (this.info) this.contentSubject.next(this.info.content)
    appService.languageType.subscribe(() => void this.ensureLoaded())
  }

  /**
   * Every page that needs the index calls this. If there is an index, it is returned at once; if it is old or in
   * another language, a new one is loaded in the background. If there is none, this waits for the load, and starts it
   * again if it has failed before.
   */
  async ensureLoaded(): Promise<Result<DatabaseContentModel>> {
    const load = this.isCurrent() ? undefined : this.load()
    const content = this.contentSubject.value
    return content ? new Success(content) : load!
  }

  private get language(): LanguageType {
    return this.appService.languageType.value ?? LanguageType.mandarin
  }

  private isCurrent(): boolean {
    if (!this.info) return false
    const { saveTime, languageType } = this.info
    return languageType === this.language && Date.now() <= saveTime.getTime() + lifetimeMs
  }

  private load(): Promise<Result<DatabaseContentModel>> {
    const { language } = this
    const load = this.loads.get(language) ?? this.fetchIn(language)
    this.loads.set(language, load)
    return load
  }

  private async fetchIn(language: LanguageType): Promise<Result<DatabaseContentModel>> {
    const result = await this.fetch(language)
    this.loads.delete(language)
    // The language has changed while the index was loading. This index would replace the right one.
    if (language !== this.language) return this.ensureLoaded()
    if (result instanceof Success) this.keep(language, result.data)
    return result
  }

  private keep(languageType: LanguageType, content: DatabaseContentModel): void {
    this.info = { saveTime: new Date(), languageType, content }
    this.contentSubject.next(content)
    void this.storage.put(this.storageKey, { ...this.info, saveTime: this.info.saveTime.getTime() })
  }

  private readStored(): ContentInfo | undefined {
    return this.storage.get(this.storageKey, (json) => readMembers(infoMembers, json))
  }
}
