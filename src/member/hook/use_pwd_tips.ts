import { ISpotService } from '#/core/contract/spot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { loginTexts } from '#/member/intl/login_texts.ts'

/** The rule for passwords, in the server's words. It is the hint of every field for a new password. */
export function usePwdTips(): string {
  const texts = useTexts(loginTexts)
  return useSubject(useService(ISpotService).spot)?.pwdTips || texts.meLoginPwdTips
}
