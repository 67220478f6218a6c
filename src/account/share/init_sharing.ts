import { buildSettings } from '#/core/config/build_settings.ts'
import { qq, weChat } from '#/platform/social_apps.ts'

/** Makes the app known to WeChat and QQ, which otherwise take nothing from it. Only after the person's consent. */
export async function initSharing(): Promise<void> {
  await Promise.all([
    weChat.registerApp(buildSettings.wechatAppId),
    qq.setPermissionGranted(true).then(() => qq.registerApp(buildSettings.qqAppId)),
  ])
}
