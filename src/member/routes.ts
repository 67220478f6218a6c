import { optional, page, text } from '#/framework/vq_router2/page.ts'

/** The login by phone number alone. */
export const AccountLogin = page()('AccountLogin', { returnUrl: optional(text) })

/** The login by one click, where the carrier allows it. */
export const ELogin = page()('ELogin')

export const ForgetPassword = page()('ForgetPassword', { title: optional(text) })

/** What the user tells about himself. */
export const PersonalFile = page()('PersonalFile')

export const PreferenceSetting = page()('PreferenceSetting')

export const MyFollow = page()('MyFollow')
export const MyBlacklist = page()('MyBlacklist')

/** Reads the code that another device shows to be logged in. Its text begins with `prefix`. */
export const QrCodeScanner = page<string>()('QrCodeScanner', { prefix: text })

/** Asks whether the device that shows the `ticket` may come in. */
export const ScanLoginConfirm = page()('ScanLoginConfirm', { ticket: text })
