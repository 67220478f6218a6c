import type { LoginType } from '#/account/type/login_type.ts'

/** Credentials that another app or the phone's carrier has confirmed, but that belong to no account yet. */
export interface AuthCallBackModel {
  readonly assessToken?: string
  readonly openId?: string
  /** Kairon's own id at the other app. */
  readonly appId?: string
  readonly loginType: LoginType
}
