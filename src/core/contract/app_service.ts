import type { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Who the running application is. */
export interface IAppService extends IDispose {
  readonly channel: string
  readonly appName: string
  readonly packageName: string
  readonly versionName: string
  readonly versionCode: string
  /** "MODEL:…,SDK:…,VERSION:…,channel:…" */
  readonly device: string
  /** Without a value until the appearance is known. */
  readonly languageType: ValueSubject<LanguageType | undefined>
  setLanguageType(type: LanguageType | undefined): void
  isAppStoreChannel(): boolean
  isGooglePlayChannel(): boolean
  isOppoMarketChannel(): boolean
  isAppGalleryChannel(): boolean
  /** The description that in-app web pages are given. */
  toJson(): Readonly<Record<string, unknown>>
  /** The address of a picture of the launcher icon; nothing where the phone gives none. */
  getAppIcon(): Promise<string | undefined>
}
export const IAppService = serviceKey<IAppService>('core.IAppService')
