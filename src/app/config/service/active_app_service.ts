/*
 * Gathers the device id, the identifiers passed by the caller and the facts about this build, and
 * sends them to the server as one report.
 */
import type { IConfigRemoteService } from '#/app/config/service/config_remote_service.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'

export const IActiveAppService = serviceKey<ActiveAppService>('config.IActiveAppService')

/** Reports to the servers that the app runs on this device. */
export class ActiveAppService {
  private readonly appService: IAppService
  private readonly deviceService: IDeviceService
  private readonly remoteService: IConfigRemoteService

  constructor(appService: IAppService, deviceService: IDeviceService, remoteService: IConfigRemoteService) {
    this.appService = appService
    this.deviceService = deviceService
    this.remoteService = remoteService
  }

  /**
   * Resolves once the report is on its way and doesn't wait for the answer. The device id is
   * awaited first, so if it can't be had, the promise rejects and nothing is sent.
   */
  async active(oaid: string, imei: string): Promise<void> {
    void this.remoteService.activeApp({
      deviceId: await this.deviceService.getDeviceId(),
      identifier: imei,
      Oaid: oaid,
      Fromkind: '1',
      MarketName: this.appService.channel,
      version: this.appService.versionCode,
      model: this.appService.device,
    })
  }
}
