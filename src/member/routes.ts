import { optional, page, text } from '#/framework/vq_router2/page.ts'

/** The login by phone number alone. */
export const AccountLogin = page()('AccountLogin', { returnUrl: optional(text) })

/** The login by one click, where the carrier allows it. */
export const ELogin = page()('ELogin')

export const ForgetPassword = page()('ForgetPassword', { title: optional(text) })
