import { bigInt, flag, int, optional, page, text } from '#/framework/vq_router2/page.ts'

/**
 * Lets the person log in, by one click where the carrier allows it. Closes by itself once somebody is logged in, and
 * `returnUrl` is opened in its place.
 */
export const Login = page()('Login', { returnUrl: optional(text) })

/** The tab with all that is the user's own. */
export const MineMain = page()('MineMain')

/** Gives a user without a phone number one. The current user tells how it ended. */
export const BindPhone = page()('BindPhone')

/** Where a user proves who he is, or sees what is known of him. The current user tells how it ended. */
export const IdentifyVerification = page()('IdentifyVerification')

export const Feedback = page()('Feedback')

/** Where something unfit is reported. A `kind` of 1 stands for an expert's article, 2 for a post, 7 for a chat
 * message. */
export const Report = page()('Report', { kind: int, id: bigInt })

/** What the user has published: his articles or, with `isForum`, his topics first. */
export const MyPublish = page()('MyPublish', { isForum: optional(flag) })
