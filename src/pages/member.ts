import { bigInt, flag, int, optional, page, text } from '#/framework/vq_router2/page.ts'

/**
 * Lets the user log in, with one click if the carrier allows it. The page closes as soon as somebody is logged in, and
 * opens `returnUrl` in its place.
 */
export const Login = page()('Login', { returnUrl: optional(text) })

/** The tab of the home page with all that belongs to the user. */
export const MineMain = page()('MineMain')

/** Lets a user without a phone number bind one. The current user shows whether it succeeded. */
export const BindPhone = page()('BindPhone')

/** Lets users prove who they are, or shows the verified identity. The current user shows whether it succeeded. */
export const IdentifyVerification = page()('IdentifyVerification')

export const Feedback = page()('Feedback')

/**
 * Lets the user report something unfit. The `kind` is 1 for an expert's article, 2 for a post and 7 for a chat message.
 */
export const Report = page()('Report', { kind: int, id: bigInt })

/**
 * What the user has published. The page begins with the articles, or with the topics of the forum if `isForum` is set.
 */
export const MyPublish = page()('MyPublish', { isForum: optional(flag) })
