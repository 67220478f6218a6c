import type { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** The app's name, version and app store, the phone, and the app's language. */
export interface IAppService extends IDispose {
  readonly channel: string
  readonly appName: string
  readonly packageName: string
  readonly versionName: string
  readonly versionCode: string
  /** A text like "MODEL:…,SDK:…,VERSION:…,channel:…". */
  readonly device: string
  /** Has no value until the language has been chosen at the start. */
  readonly languageType: ValueSubject<LanguageType | undefined>
  setLanguageType(type: LanguageType | undefined): void
  isAppStoreChannel(): boolean
  isGooglePlayChannel(): boolean
  isOppoMarketChannel(): boolean
  isAppGalleryChannel(): boolean
  /** The description of the app that web pages inside it get. */
  toJson(): Readonly<Record<string, unknown>>
  /** The address of a picture of the app's icon. Undefined if the phone doesn't provide one. */
  getAppIcon(): Promise<string | undefined>
}
export const IAppService = serviceKey<IAppService>('core.IAppService')
