import type { Subscription } from 'rxjs'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { type FieldEnums, readStoredModel } from '#/match_score/setting/stored_model.ts'

/** Within the matches that run, those to come and those that are over. */
export enum ScheduleListSortType {
  time = 1,
  league = 2,
}

/** What the user sets for the lists of either sport; a sport adds its own. */
export interface LiveSettingModel {
  readonly isGoalVoice: boolean
  readonly isGoalVibration: boolean
  readonly isOnlyReminderFollowedMatch: boolean
  readonly isFollowPush: boolean
  /** The data mode, with odds in the rows. */
  readonly isProfessional: boolean
  /** The teams stand one above the other. */
  readonly isVerticalMode: boolean
  /** The part of the day's matches that was listed last, as a member of the sport's own enumeration. */
  readonly defaultScheduleListType: number
  readonly isIfFollowedStickMatch: boolean
  readonly isIfFollowedShowNote: boolean
  readonly scheduleListSortType: ScheduleListSortType
  readonly isShowRanking: boolean
  readonly isOnlyShowHasOddsMatch: boolean
}

const channelInDataMode = 'kairon'
/** The same in both sports. */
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

interface LiveSettingServiceOptions<M> {
  storage: IStorage
  storageKey: string
  defaults: M
  /** Of the fields that the sport adds. */
  enums?: FieldEnums<M>
  appConfigService: IAppConfigService
}

/** Keeps the settings of one sport's lists. */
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

  /** The user's choice of the data mode, also while the servers don't allow it. */
  get isProfessionalChosen(): boolean {
    return this.readStored().isProfessional
  }

  /** Publishes and stores the present settings with these changes. */
  setSetting(changes: Partial<M>): void {
    const setting = { ...this.settingController.value, ...changes }
    this.settingController.next(setting)
    void tellUnlessKept(this.options.storage.put(this.options.storageKey, setting))
  }

  /** Not a choice about anything else: while the data mode is taken away, this must not store that it is off. */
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

  /** The servers can take the data mode away; the user's choice is kept and comes back with it. */
  private allowProfessional(isAllowed: boolean): void {
    const isProfessional = isAllowed && this.readStored().isProfessional
    const setting = this.settingController.value
    if (isProfessional !== setting.isProfessional) this.settingController.next({ ...setting, isProfessional })
  }

  /** What another tab has set. Each tab lists its own part of the day. */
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
