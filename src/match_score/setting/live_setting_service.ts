import type { Subscription } from 'rxjs'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { type FieldEnums, readStoredModel } from '#/match_score/setting/stored_model.ts'

/** How running matches are sorted among themselves. The same goes for matches to come and for those that are over. */
export enum ScheduleListSortType {
  time = 1,
  league = 2,
}

/** The user's settings for the lists of a sport. Each sport adds its own. */
export interface LiveSettingModel {
  readonly isGoalVoice: boolean
  readonly isGoalVibration: boolean
  readonly isOnlyReminderFollowedMatch: boolean
  readonly isFollowPush: boolean
  /** The data mode, which shows odds in the rows. */
  readonly isProfessional: boolean
  /** Shows the teams one above the other. */
  readonly isVerticalMode: boolean
  /** The list type that was shown last. It is a member of the sport's own enumeration. */
  readonly defaultScheduleListType: number
  readonly isIfFollowedStickMatch: boolean
  readonly isIfFollowedShowNote: boolean
  readonly scheduleListSortType: ScheduleListSortType
  readonly isShowRanking: boolean
  readonly isOnlyShowHasOddsMatch: boolean
}

const channelInDataMode = 'kairon'
/** This list type has the same number in both sports. */
const hotList = 2

export const defaultLiveSetting = (channel: string): LiveSettingModel => ({
  isGoalVoice: true,
  isGoalVibration: false,
  isOnlyReminderFollowedMatch: true,
  isFollowPush: true,
  isProfessional: channel === channelInDataMode,
  isVerticalMode: false,
  defaultScheduleListType: hotList,
  isIfFollowedStickMatch: true,
  isIfFollowedShowNote: true,
  scheduleListSortType: ScheduleListSortType.time,
  isShowRanking: true,
  isOnlyShowHasOddsMatch: false,
})

/**
 * Under this key the phone stores that the user knows where to choose between simple rows and rows with odds. Then no
 * guide leads there any more.
 */
export const settingGuideKey = 'MatchScoreFootball.isShowedSettingGuide'

interface LiveSettingServiceOptions<M> {
  storage: IStorage
  storageKey: string
  defaults: M
  /** The enumerations of the fields that the sport adds. */
  enums?: FieldEnums<M>
  appConfigService: IAppConfigService
}

/** Stores the settings of one sport's lists. */
export class LiveSettingService<M extends LiveSettingModel = LiveSettingModel> implements IDispose {
  readonly settingController: SeededSubject<M>
  private readonly options: LiveSettingServiceOptions<M>
  private readonly openControl: Subscription
  private readonly stopHearing: () => void

  constructor(options: LiveSettingServiceOptions<M>) {
    this.options = options
    this.settingController = new ValueSubject<M>(this.readStored())
    this.openControl = options.appConfigService.openControl.subscribe(({ isOpenScoreOdds }) =>
      this.allowProfessional(isOpenScoreOdds),
    )
    this.stopHearing = options.storage.onChangeElsewhere(options.storageKey, () => this.takeOver())
  }

  /** Whether the user has chosen the data mode, even if the servers don't allow it now. */
  get isProfessionalChosen(): boolean {
    return this.readStored().isProfessional
  }

  /** Changes these settings and stores them. */
  setSetting(changes: Partial<M>): void {
    const setting = { ...this.settingController.value, ...changes }
    this.settingController.next(setting)
    void tellUnlessKept(this.options.storage.put(this.options.storageKey, setting))
  }

  /**
   * Stores only the list type. `setSetting` would also store that the data mode is off while the servers don't allow
   * it.
   */
  setDefaultScheduleListType(defaultScheduleListType: number): void {
    const setting = this.settingController.value
    if (setting.defaultScheduleListType === defaultScheduleListType) return
    this.settingController.next({ ...setting, defaultScheduleListType })
    this.options.storage.put(this.options.storageKey, { ...this.readStored(), defaultScheduleListType })
  }

  dispose(): void {
    this.openControl.unsubscribe()
    this.stopHearing()
    this.settingController.close()
  }

  /**
   * Turns the data mode off while the servers don't allow it. The user's choice stays stored and takes effect again
   * afterwards.
   */
  private allowProfessional(isAllowed: boolean): void {
    const isProfessional = isAllowed && this.readStored().isProfessional
    const setting = this.settingController.value
    if (isProfessional !== setting.isProfessional) this.settingController.next({ ...setting, isProfessional })
  }

  /**
   * Takes over what the user has set in another browser tab. Only the list type stays, because each tab has its own.
   */
  private takeOver(): void {
    const { defaultScheduleListType } = this.settingController.value
    const stored = this.readStored()
    const { isOpenScoreOdds } = this.options.appConfigService.openControl.value
    const isProfessional = isOpenScoreOdds && stored.isProfessional
    this.settingController.next({ ...stored, isProfessional, defaultScheduleListType })
  }

  private readStored(): M {
    const { storage, storageKey, defaults, enums } = this.options
    return readStoredModel(storage, storageKey, defaults, {
      scheduleListSortType: ScheduleListSortType,
      ...enums,
    } as FieldEnums<M>)
  }
}
