/*
 * Converts the version and the update settings from the downloaded configuration into models, and
 * moves the settings to and from the JSON kept on the phone. One table of members serves both
 * reading and writing, so the two directions can't drift apart.
 */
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
import { readMembers, writeMembers } from '#/core/json/json_members.ts'
import { number, optional, time } from '#/core/json/read_json.ts'

/**
 * Picks the fields by name, which keeps the protobuf message's own members out of the model. An
 * absent section gives the message's defaults.
 */
export function toAppVersionModel(info = create(InitConfig_VersionInfoSchema)): AppVersionModel {
  const { website, updatedInfo, versionName, versionNum, ifForcedUpdate, hasVersion } = info
  return { website, updatedInfo, versionName, versionNum, ifForcedUpdate, hasVersion }
}

const toDate = (timestamp: Timestamp | undefined) => timestamp && timestampDate(timestamp)

/**
 * Numbers pass unchanged, so a startHour of 0 stays 0 and differs from one that is left out.
 */
export const toUpdateSettingModel = (settings: InitConfig_UpdateSettings): UpdateSettingModel => ({
  mode: UpdateMode.fromValue(settings.mode),
  intervalMinutes: settings.intervalMinutes,
  startHour: settings.startHour,
  endHour: settings.endHour,
  startDate: toDate(settings.startDate),
  endDate: toDate(settings.endDate),
})

/** The form in which the phone stores the settings. */
const members = {
  mode: UpdateMode.fromValue,
  intervalMinutes: optional(number),
  startHour: optional(number),
  endHour: optional(number),
  startDate: optional(time),
  endDate: optional(time),
}

/**
 * The names in the table are the keys in storage. Renaming one would lose the value that phones
 * already hold.
 */
export const updateSettingFromJson = (json: unknown): UpdateSettingModel => readMembers(members, json)
export const updateSettingToJson = (model: UpdateSettingModel) => writeMembers(members, model)
