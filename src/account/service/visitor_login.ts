/*
 * Derives two encrypted credentials from the device id and logs in with them through
 * `thirdPartyLogin`, turning anything thrown on the way into a `Failure`.
 */
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import type { IThirdPartyRemoteService } from '#/account/service/third_party_remote_service.ts'
import { LoginType } from '#/account/type/login_type.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'

/** Logs in without an account. The same device is always the same visitor. */
export async function visitorLogin(
  remoteService: IThirdPartyRemoteService,
  deviceService: IDeviceService,
  wanted: AbortSignal,
): Promise<Result<unknown>> {
  try {
    const deviceId = await deviceService.getDeviceId()
    // Both values depend on the device id, one with a suffix from the build settings and one
    // through its MD5 hash in hex.
    const credentials = {
      accessToken: await HttpSecurityService.encrypt(deviceId + buildSettings.visitorSuffix),
      openId: await HttpSecurityService.encrypt(bytesToHex(md5(utf8ToBytes(deviceId)))),
    }
    // Without `await` a rejected login would get past the `catch`.
    return await remoteService.thirdPartyLogin(LoginType.visitor, credentials, wanted)
  } catch (error) {
    return Failure.from(error)
  }
}
