/*
 * Holds the app's configuration as subjects that other code reads and subscribes to, and keeps the
 * switches and the update setting in storage so that the next start has them before the server
 * answers. The constructor publishes the stored values, and `setup` loads the remote
 * configuration, which `apply` then puts in their place. `configured` holds the switches before
 * they are resolved for the user, and `resolve` derives the published `openControl` from them
 * together with `isOpenSet` and `isOldUser`. After a change to one of these three, the switches
 * must be published again, or subscribers keep the old state.
 */
import { differenceInHours, format } from 'date-fns'
import { toNativeAdModel, toSplashAdModel } from '#/app/config/extension/ad_config_ext.ts'
import { toAdvertListModel } from '#/app/config/extension/advert_ext.ts'
import {
  toAppVersionModel,
  toUpdateSettingModel,
  updateSettingFromJson,
  updateSettingToJson,
} from '#/app/config/extension/app_version_ext.ts'
import {
  openControlFromJson,
  openControlToJson,
  toEffectiveOpenControl,
  toOpenControlModel,
} from '#/app/config/extension/open_control_ext.ts'
import type { InitConfig } from '#/app/config/protos/init_config_pb.ts'
import type { IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import { PopupAdvertTiming } from '#/app/config/service/popup_advert_timing.ts'
import { LocalStorageKey } from '#/app/config/service/storage_keys.ts'
import type { NativeAdModel, SplashAdModel, WelcomeModel } from '#/core/contract/ad_platform_model.ts'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { AppVersionModel, UpdateSettingModel } from '#/core/contract/app_version_model.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { ForceControlType, type OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import { loadUntilKnown } from '#/core/http/load_until_known.ts'
import { recordOf, text } from '#/core/json/read_json.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject, type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { HttpRequestException } from '#/framework/vq_http/problem_details.ts'

const configVersion = '1'
const reportModeAfterMs = 5000
const openToggleAfterMs = 10_000
/**
 * Compared with whole hours, because `differenceInHours` cuts off the fraction: 23 hours and 59
 * minutes count as 23 and are not enough.
 */
const hoursOfNewInstallation = 24
/**
 * The limit must be exceeded, so the toggle opens with the eleventh different match of a day, not
 * the tenth.
 */
const followsWithoutToggle = 10

export interface AppConfigServiceOptions {
  readonly remoteService: IConfigRemoteService
  readonly appService: IAppService
  readonly deviceService: IDeviceService
  readonly storage: IStorage
  readonly timeService: ITimeService
  readonly tokenManager: IHttpAuthenticationTokenManager
}

export class AppConfigService implements IAppConfigService {
  readonly appVersion = new ValueSubject<AppVersionModel>()
  /**
   * Has a value from construction on, so the getters below can read `openControl.value` without
   * checking for one.
   */
  readonly openControl: SeededSubject<OpenControlModel>
  readonly advertList = new ValueSubject<AdvertListModel>()
  readonly nonVipMaxFollowMatchCount = new ValueSubject<number | undefined>()
  readonly updateSettingModel = new ValueSubject<UpdateSettingModel | undefined>()
  readonly professionalToggleButtonOpened = new EventSubject()
  readonly splashAdModel = new ValueSubject<SplashAdModel>()
  readonly nativeAdModel = new ValueSubject<NativeAdModel>()
  readonly welcome = new ValueSubject<WelcomeModel>()
  /**
   * Turns false when a loaded configuration comes without `fnList`. Switches read from storage do
   * not affect it.
   */
  hasSwitchList = true
  /**
   * True if switches were found in storage, and from the first applied configuration on, even one
   * without `fnList`.
   */
  isConfigured: boolean

  private readonly options: AppConfigServiceOptions
  private readonly popupTiming: PopupAdvertTiming
  /** The switches as the server has set them. `openControl` has those that apply to this user. */
  private configured: OpenControlModel
  /** Whether all features have been open in this installation before. */
  private isOpenSet: boolean
  /**
   * Not stored, so it is asked for again in a later run, unless `isOpenSet` has made the answer
   * needless.
   */
  private isOldUser = false
  private isCheckingOldUser = false
  private download: Promise<void> | undefined

  constructor(options: AppConfigServiceOptions) {
    this.options = options
    const { storage, timeService, tokenManager } = options
    this.popupTiming = new PopupAdvertTiming(storage, timeService)
    // Must be read before `resolve` runs below, because `isOpen` depends on it.
    this.isOpenSet = storage.getBool(LocalStorageKey.isOpenSet, false)
    const stored = storage.get(LocalStorageKey.openControl, openControlFromJson)
    this.isConfigured = stored !== undefined
    this.configured = stored ?? openControlFromJson({})
    this.openControl = new ValueSubject(this.resolve())
    // The subject already holds this value. The call is needed for its other effects: it records
    // `isOpenSet` if the features are open, and otherwise may start the question about an old
    // user.
    this.updateOpenControl()
    const updateSetting = storage.get(LocalStorageKey.updateSetting, updateSettingFromJson)
    if (updateSetting) this.updateSettingModel.next(updateSetting)
    // A change of token can change the answer about an old user, so the question may be asked
    // again. `isCheckingOldUser` prevents a second one while the first is pending.
    tokenManager.authenticationToken.subscribe(() => this.updateOpenControl())
    setTimeout(() => this.reportMode(), reportModeAfterMs)
    // On the first start, reading `installTime` stores the present moment, so the difference is 0
    // and no timer is set. If the 24 hours pass while the app is running, the timer has to wait
    // for the next start.
    if (differenceInHours(timeService.now(), this.installTime) >= hoursOfNewInstallation)
      setTimeout(() => this.openProfessionalToggleButton(), openToggleAfterMs)
  }

  /**
   * A forced type decides alone: `open` gives true and every other type false. Without one, the
   * server's allowance is needed and also a reason on the user's side, either an earlier opening
   * or an old user.
   */
  get isOpen(): boolean {
    const { forceControlType, isAllowedToOpen } = this.configured
    if (forceControlType !== undefined) return forceControlType === ForceControlType.open
    return isAllowedToOpen && (this.isOpenSet || this.isOldUser)
  }

  /**
   * Later calls return the promise of the first, so several callers share one download and `apply`
   * is not started once for each of them.
   */
  setup(): Promise<void> {
    const { remoteService, appService } = this.options
    this.download ??= loadUntilKnown(
      () => remoteService.getAppConfig(configVersion, appService.channel, appService.versionName),
      (config) => this.apply(config),
    )
    return this.download
  }

  /**
   * Records the opening even while a forced type or a missing allowance keeps the features closed.
   * They then open as soon as the server lifts that.
   */
  setIsOpen(): void {
    if (this.isOpenSet || this.isBehaviorIgnored) return
    this.keepIsOpenSet()
    this.updateOpenControl()
  }

  openProfessionalToggleButton(): void {
    if (!this.isToggleInReach || this.isBehaviorIgnored) return
    // The changed copy lives in memory only, while storage keeps the switches from the server. It
    // is published before the event below, so a listener to the event finds the toggle already
    // open.
    this.updateOpenControl({ ...this.configured, isOpenProfessionalToggleButton: true })
    // The toggle opens again in every run, but the user is only told the first time.
    const { storage } = this.options
    if (storage.getBool(LocalStorageKey.isProfessionalToggleTold)) return
    storage.putBool(LocalStorageKey.isProfessionalToggleTold, true)
    this.professionalToggleButtonOpened.next()
  }

  followMatchToOpenProfessionalToggleButton(sport: SportsType, matchId: number): void {
    if (!this.isToggleInReach) return
    const { storage, timeService } = this.options
    const key = LocalStorageKey.todayFollowingMatches
    const today = format(timeService.now(), 'yyyyMMdd')
    const follows = storage.get(key, recordOf(text))
    // The set ignores a match that is followed twice, and the sport in the key keeps equal ids of
    // two sports apart. Without an entry for today, `new Set(undefined)` is empty, so the first
    // follow gives size 1.
    const matches = new Set(follows?.[today]?.split(',')).add(`${sport}_${matchId}`)
    // The whole record is replaced by one with today's key, which drops earlier days and restarts
    // the count each day.
    storage.put(key, { [today]: [...matches].join(',') })
    if (matches.size > followsWithoutToggle) this.openProfessionalToggleButton()
  }

  setAdvertDisplayedNow(advertId: number): void {
    this.popupTiming.setDisplayedNow(advertId)
  }

  private apply(config: InitConfig): void {
    const { storage } = this.options
    const { common, fnList, updateSettings } = config
    this.appVersion.next(toAppVersionModel(common?.versionInfo))
    // Not awaited, so the popup request does not hold back the switches below. The list without
    // the popup is still published before the next line runs, because an async method runs
    // synchronously up to its first await.
    void this.publishAdverts(toAdvertListModel(config.adverts))

    const openControl = fnList && toOpenControlModel(fnList)
    storage.put(LocalStorageKey.openControl, openControl && openControlToJson(openControl))
    // Both flags are set before the switches are published, so a subscriber to `openControl` that
    // reads them finds the new values.
    this.hasSwitchList = fnList !== undefined
    this.isConfigured = true
    // Without `fnList` the argument is undefined, and the default parameter then keeps the
    // switches already in use.
    this.updateOpenControl(openControl)

    const updateSetting = updateSettings && toUpdateSettingModel(updateSettings)
    storage.put(LocalStorageKey.updateSetting, updateSetting && updateSettingToJson(updateSetting))
    // Publishes undefined too, so a setting restored from storage disappears when the server no
    // longer sends one.
    this.updateSettingModel.next(updateSetting)

    this.welcome.next({ ifThirdAd: common?.welcome?.ifThirdAd ?? false })
    this.nonVipMaxFollowMatchCount.next(config.focusMatchNum)
    this.splashAdModel.next(toSplashAdModel(config.adConfig))
    this.nativeAdModel.next(toNativeAdModel(config.adFluidConfig))
  }

  /** The adverts are published before the popup has come, which may take longer. */
  private async publishAdverts(adverts: AdvertListModel): Promise<void> {
    this.advertList.next(adverts)
    const popup = await this.options.remoteService.getPopupAdvert()
    // If the request fails or the popup is not due, the list published above stays as it is.
    if (popup instanceof Success && this.popupTiming.isDue(popup.data))
      this.advertList.next({ ...adverts, popup: popup.data })
  }

  /**
   * Publishes what is known without waiting for the server's answer about an old user, which may come late or never.
   */
  private updateOpenControl(configured = this.configured): void {
    this.configured = configured
    this.publishOpenControl()
    const { forceControlType, isAllowedToOpen } = configured
    // Only in this case can the answer change `isOpen`. A forced type decides alone, a missing
    // allowance keeps the features closed, and `isOpenSet` already opens them. The publication
    // above comes first because it may set `isOpenSet` and so save the request.
    if (forceControlType === undefined && isAllowedToOpen && !this.isOpenSet) this.checkOldUser()
  }

  private publishOpenControl(): void {
    this.openControl.next(this.resolve())
    // An opening forced by the server is recorded as well, so the features stay open after the
    // force ends, provided that they are still allowed.
    if (this.isOpen && !this.isOpenSet) this.keepIsOpenSet()
  }

  private resolve(): OpenControlModel {
    return toEffectiveOpenControl(this.configured, this.isOpen, this.options.appService.isAppStoreChannel())
  }

  private keepIsOpenSet(): void {
    this.isOpenSet = true
    this.options.storage.putBool(LocalStorageKey.isOpenSet, true)
  }

  private checkOldUser(): void {
    if (this.isCheckingOldUser) return
    this.isCheckingOldUser = true
    void loadUntilKnown(
      () => this.askIsOldUser(),
      (isOldUser) => {
        // Cleared with the answer, so that after a "no" a new token or configuration can ask
        // again.
        this.isCheckingOldUser = false
        this.isOldUser = isOldUser
        // A newer configuration may have closed the features meanwhile.
        if (this.isOpen && !this.isOpenSet) this.publishOpenControl()
      },
    )
  }

  /**
   * Separates "no" from "no answer". A success means an old user, and a failure with an error
   * other than `HttpRequestException` counts as the answer false. An `HttpRequestException` says
   * nothing about the user and is passed on as a failure.
   */
  private async askIsOldUser(): Promise<Result<boolean>> {
    const { deviceService, remoteService } = this.options
    const result = await remoteService.getIsOldUser(await deviceService.getDeviceId(), this.installTime)
    const isAnswered = !(result instanceof Failure && result.error instanceof HttpRequestException)
    return isAnswered ? new Success(result instanceof Success) : result
  }

  /** Milliseconds since 1970. */
  private get installTime(): number {
    const { storage, timeService } = this.options
    const stored = storage.getInt(LocalStorageKey.appInstallTime)
    if (stored !== undefined) return stored
    // The first read fixes the time for this installation, and later reads return the stored
    // number.
    const now = timeService.now().getTime()
    storage.putInt(LocalStorageKey.appInstallTime, now)
    return now
  }

  /**
   * Looks at the published switches, not at `configured`. It turns false once the toggle is open,
   * which makes further calls to open it do nothing.
   */
  private get isToggleInReach(): boolean {
    const { forceControlType, isAllowedToOpen, isOpenProfessionalToggleButton } = this.openControl.value
    return forceControlType === undefined && isAllowedToOpen && !isOpenProfessionalToggleButton
  }

  /** In the builds for some app stores, the user's actions open no features. */
  private get isBehaviorIgnored(): boolean {
    const { disableAppBehaviorOpenChannels } = this.openControl.value
    return disableAppBehaviorOpenChannels.includes(this.options.appService.channel)
  }

  /**
   * Reads the switches when the timer fires, so whatever arrived in the first five seconds counts.
   * An open toggle sends no event; otherwise one or two are sent.
   */
  private reportMode(): void {
    const { isOpenProfessionalToggleButton, isAllowedToOpen, forceControlType } = this.openControl.value
    if (isOpenProfessionalToggleButton) return
    UmengEventHelper.addEvent(UmengEventType.castrateMode)
    if (isAllowedToOpen && forceControlType !== ForceControlType.serverData)
      UmengEventHelper.addEvent(UmengEventType.allowToOpenButNot)
  }
}
