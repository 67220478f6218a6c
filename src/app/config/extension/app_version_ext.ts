import { create } from '@bufbuild/protobuf'
import { type Timestamp, timestampDate } from '@bufbuild/protobuf/wkt'
import {
  type InitConfig_UpdateSettings,
  InitConfig_VersionInfoSchema,
} from '#/app/config/protos/init_config_pb.ts'
import {
  type AppVersionModel,
  UpdateMode,
  type UpdateSettingModel,
} from '#/core/contract/app_version_model.ts'

export function toAppVersionModel(info = create(InitConfig_VersionInfoSchema)): AppVersionModel {
  const { website, updatedInfo, versionName, versionNum, ifForcedUpdate, hasVersion } = info
  return { website, updatedInfo, versionName, versionNum, ifForcedUpdate, hasVersion }
}

const toDate = (timestamp: Timestamp | undefined) => timestamp && timestampDate(timestamp)

export const toUpdateSettingModel = (settings: InitConfig_UpdateSettings): UpdateSettingModel => ({
  mode: UpdateMode.fromValue(settings.mode),
  intervalMinutes: settings.intervalMinutes,
  startHour: settings.startHour,
  endHour: settings.endHour,
  startDate: toDate(settings.startDate),
  endDate: toDate(settings.endDate),
})

interface UpdateSettingJson {
  readonly mode?: number | null
  readonly intervalMinutes?: number | null
  readonly startHour?: number | null
  readonly endHour?: number | null
  /** Milliseconds since 1970, like the end. */
  readonly startDate?: number | null
  readonly endDate?: number | null
}

const fromMilliseconds = (time: number | null | undefined) => (time == null ? undefined : new Date(time))

export function updateSettingFromJson(stored: unknown): UpdateSettingModel {
  const json = stored as UpdateSettingJson
  return {
    mode: UpdateMode.fromValue(json.mode),
    intervalMinutes: json.intervalMinutes ?? undefined,
    startHour: json.startHour ?? undefined,
    endHour: json.endHour ?? undefined,
    startDate: fromMilliseconds(json.startDate),
    endDate: fromMilliseconds(json.endDate),
  }
}

export const updateSettingToJson = (model: UpdateSettingModel): UpdateSettingJson => ({
  mode: model.mode ?? null,
  intervalMinutes: model.intervalMinutes ?? null,
  startHour: model.startHour ?? null,
  endHour: model.endHour ?? null,
  startDate: model.startDate?.getTime() ?? null,
  endDate: model.endDate?.getTime() ?? null,
})
