import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The latest version of the app. */
export interface AppVersionModel {
  /** The address of the package to install. */
  readonly website: string
  readonly updatedInfo: string
  readonly versionName: string
  /** The build number as a decimal text. */
  readonly versionNum: string
  readonly ifForcedUpdate: boolean
  readonly hasVersion: boolean
}

/** How users are told of a new version. */
export enum UpdateMode {
  /** By a dialog, at the times in `UpdateSettingModel`. */
  date = 1,
  onlyRedPoint = 2,
}

export namespace UpdateMode {
  export const fromValue = enumLookup<UpdateMode>(UpdateMode)
}

export interface UpdateSettingModel {
  readonly mode?: UpdateMode
  /** The shortest time between two dialogs. */
  readonly intervalMinutes?: number
  /** Hours of the day by the phone's clock. If both are undefined, it is the whole day. */
  readonly startHour?: number
  readonly endHour?: number
  readonly startDate?: Date
  readonly endDate?: Date
}
