import { buildSettings } from '#/core/config/build_settings.ts'
import { qq, weChat } from '#/platform/social_apps.ts'

/**
 * Registers Kairon with WeChat and QQ, which otherwise accept nothing from it. Call it only after the user has agreed
 * to the privacy policy.
 */
export async function initSharing(): Promise<void> {
  await Promise.all([
    weChat.registerApp(buildSettings.wechatAppId),
    qq.setPermissionGranted(true).then(() => qq.registerApp(buildSettings.qqAppId)),
  ])
}
