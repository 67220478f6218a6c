import type { LoginType } from '#/account/type/login_type.ts'

/** What another app or the carrier has vouched for, but belongs to no account yet. */
export interface AuthCallBackModel {
  readonly assessToken?: string
  readonly openId?: string
  /** Our id at the other app. */
  readonly appId?: string
  readonly loginType: LoginType
}
