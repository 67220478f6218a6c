import type { NativeAdModel, SplashAdModel, WelcomeModel } from '#/core/contract/ad_platform_model.ts'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import type { AppVersionModel, UpdateSettingModel } from '#/core/contract/app_version_model.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject, SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/**
 * The settings that the servers can change without a new release. At the start, `openControl` and `updateSettingModel`
 * have the values of the last run. The others have no value until the settings have been downloaded.
 */
export interface IAppConfigService {
  readonly openControl: SeededSubject<OpenControlModel>
  readonly advertList: ValueSubject<AdvertListModel>
  readonly nativeAdModel: ValueSubject<NativeAdModel>
  readonly splashAdModel: ValueSubject<SplashAdModel>
  readonly welcome: ValueSubject<WelcomeModel>
  readonly appVersion: ValueSubject<AppVersionModel>
  readonly updateSettingModel: ValueSubject<UpdateSettingModel | undefined>
  /** How many matches a user who isn't a member may follow each day. Undefined if there is no limit. */
  readonly nonVipMaxFollowMatchCount: ValueSubject<number | undefined>
  /**
   * Fires when the toggle for the professional mode has become available. This happens only once for each installation.
   */
  readonly professionalToggleButtonOpened: EventSubject
  /**
   * Whether it is known which features are open. False in the first run of the app, until the settings have been
   * downloaded.
   */
  readonly isConfigured: boolean
  /** Whether all features are open, whatever the switches say. */
  readonly isOpen: boolean
  /** False if the downloaded settings contain no switches. */
  readonly hasSwitchList: boolean
  /** Downloads the settings, once in each run. The promise ends after the first attempt, even if that has failed. */
  setup(): Promise<void>
  /** Opens all features for this user, who has done something that shows that they may see them. */
  setIsOpen(): void
  openProfessionalToggleButton(): void
  /** Counts a followed match. A user who follows many matches on one day gets the toggle for the professional mode. */
  followMatchToOpenProfessionalToggleButton(sport: SportsType, matchId: number): void
  /** Call it when the popup is shown, because it may only be shown so often. */
  setAdvertDisplayedNow(advertId: number): void
}
export const IAppConfigService = serviceKey<IAppConfigService>('config.IAppConfigService')
