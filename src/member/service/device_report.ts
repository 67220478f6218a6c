import type { IAppService } from '#/core/contract/app_service.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import type { IPushService } from '#/core/contract/push_service.ts'
import { device } from '#/platform/device.ts'
import { inTime } from '#/platform/in_time.ts'

export interface DeviceReportServices {
  readonly appService: IAppService
  readonly deviceService: IDeviceService
  readonly pushService: IPushService
}

/** The report waits no longer than this for the phone's answers. */
const longestAnswerMs = 2000

/** What the operators want to know about the phone from which a feedback or report comes. */
export async function createDeviceReport({ appService, deviceService, pushService }: DeviceReportServices) {
  const [phone, deviceId] = await Promise.all([
    inTime('phone', longestAnswerMs, device.getDescription()).catch(() => undefined),
    inTime('phone', longestAnswerMs, deviceService.getDeviceId()).catch(() => ''),
  ])
  const { model = '', sdkLevel = '', release = '' } = phone ?? {}
  const parts = [
    `MODEL: ${model}`,
    `SDK: ${sdkLevel}`,
    `VERSION: ${release}`,
    `TOKEN: ${deviceId}`,
    `channel: ${appService.channel}`,
    `getuiId: ${pushService.pushToken ?? ''}`,
  ]
  return { psversion: release, appversion: appService.versionName, model: parts.join(', ') }
}
