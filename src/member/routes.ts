import { optional, page, text } from '#/framework/vq_router2/page.ts'

/** The login with a phone number. */
export const AccountLogin = page()('AccountLogin', { returnUrl: optional(text) })

/** The login with one click, if the carrier allows it. */
export const ELogin = page()('ELogin')

/** The logins without a phone number. The other login pages have them too. */
export const VisitorLogin = page()('VisitorLogin')
export const WechatLogin = page()('WechatLogin')
export const QQLogin = page()('QQLogin')
export const WeiboLogin = page()('WeiboLogin')

export const ForgetPassword = page()('ForgetPassword', { title: optional(text) })

/** The page with the user's own data. */
export const PersonalFile = page()('PersonalFile')

export const PreferenceSetting = page()('PreferenceSetting')

export const MyFollow = page()('MyFollow')
export const MyBlacklist = page()('MyBlacklist')

/**
 * Scans the code that another device shows to be logged in. The page returns the code's text, which begins with
 * `prefix`.
 */
export const QrCodeScanner = page<string>()('QrCodeScanner', { prefix: text })

/** Asks the user whether the device that shows the `ticket` may log in. */
export const ScanLoginConfirm = page()('ScanLoginConfirm', { ticket: text })
