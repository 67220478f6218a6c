import type { AuthCallBackModel } from '#/account/model/auth_call_back_model.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Hands credentials without an account to whoever asks the person about them: `offerBindOrCreate`. */
export interface IThirdPartyAuthCallBackService {
  /** Keeps them until somebody has asked, or until somebody logs in or out. */
  readonly authCallBackSubject: ValueSubject<AuthCallBackModel | undefined>
}
export const IThirdPartyAuthCallBackService = serviceKey<IThirdPartyAuthCallBackService>(
  'account.IThirdPartyAuthCallBackService',
)
