import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The latest version of the app. */
export interface AppVersionModel {
  /** Where the package lies. */
  readonly website: string
  readonly updatedInfo: string
  readonly versionName: string
  /** A whole number in decimal. */
  readonly versionNum: string
  readonly ifForcedUpdate: boolean
  readonly hasVersion: boolean
}

/** How a new version is announced. */
export enum UpdateMode {
  /** By a dialog, at the times of the `UpdateSettingModel`. */
  date = 1,
  onlyRedPoint = 2,
}

export namespace UpdateMode {
  export const fromValue = enumLookup<UpdateMode>(UpdateMode)
}

export interface UpdateSettingModel {
  readonly mode?: UpdateMode
  /** Between two dialogs. */
  readonly intervalMinutes?: number
  /** Hours of the day, by the phone's clock; the whole day without both. */
  readonly startHour?: number
  readonly endHour?: number
  readonly startDate?: Date
  readonly endDate?: Date
}
