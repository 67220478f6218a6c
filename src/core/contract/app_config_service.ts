import type { NativeAdModel, SplashAdModel, WelcomeModel } from '#/core/contract/ad_platform_model.ts'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import type { AppVersionModel, UpdateSettingModel } from '#/core/contract/app_version_model.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject, SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/**
 * What the servers switch and set without a new release. The open controls and the times of the update dialog are
 * there from the start, as the last run knew them; the rest has no value until the download has come.
 */
export interface IAppConfigService {
  readonly openControl: SeededSubject<OpenControlModel>
  readonly advertList: ValueSubject<AdvertListModel>
  readonly nativeAdModel: ValueSubject<NativeAdModel>
  readonly splashAdModel: ValueSubject<SplashAdModel>
  readonly welcome: ValueSubject<WelcomeModel>
  readonly appVersion: ValueSubject<AppVersionModel>
  readonly updateSettingModel: ValueSubject<UpdateSettingModel | undefined>
  /** How many matches a user without VIP may follow a day, where the server sets a limit. */
  readonly nonVipMaxFollowMatchCount: ValueSubject<number | undefined>
  /** The professional toggle has become available: told once in the life of the installation. */
  readonly professionalToggleButtonOpened: EventSubject
  /** False in a first run until the download has come: nobody knows yet what is open. */
  readonly isConfigured: boolean
  /** Everything is open, whatever the switches say. */
  readonly isOpen: boolean
  /** False once a download has come without any switches. */
  readonly hasSwitchList: boolean
  /** Downloads the configuration, once for the process. Ends when it is there or can't be had. */
  setup(): Promise<void>
  /** The user has shown that everything may be open for him. */
  setIsOpen(): void
  openProfessionalToggleButton(): void
  /** Many follows on one day make the professional toggle available. */
  followMatchToOpenProfessionalToggleButton(sport: SportsType, matchId: number): void
  /** For the popup, which comes only so often. */
  setAdvertDisplayedNow(advertId: number): void
}
export const IAppConfigService = serviceKey<IAppConfigService>('config.IAppConfigService')
