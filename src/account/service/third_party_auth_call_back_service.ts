import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Keeps credentials that belong to no account yet. `offerBindOrCreate` asks the user which account they are for. */
export interface IThirdPartyAuthCallBackService {
  /** Has a value until the user has been asked, or until somebody logs in or out. */
  readonly authCallBackSubject: ValueSubject<AuthCallBackModel | undefined>
}
export const IThirdPartyAuthCallBackService = serviceKey<IThirdPartyAuthCallBackService>(
  'account.IThirdPartyAuthCallBackService',
)
