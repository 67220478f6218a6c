/*
 * Resets a forgotten password with an SMS code, using the form, the picture and the code request
 * that `PhoneBloc` provides.
 */
import type { Result } from '#/framework/vq/result.ts'
import { emptyPhoneForm, PhoneBloc, type PhoneForm } from '#/member/bloc/phone_bloc.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

interface ForgetPwdForm extends PhoneForm {
  readonly password: string
  /**
   * Stays in the form, as `submit` sends only `password`.
   */
  readonly passwordAgain: string
}

export class ForgetPwdBloc extends PhoneBloc<ForgetPwdForm> {
  private readonly memberService: IMemberService

  constructor(memberService: IMemberService) {
    super(memberService, { ...emptyPhoneForm, password: '', passwordAgain: '' })
    this.memberService = memberService
    // The first picture is needed before `sendMessageCode` has a code to send. The call must
    // follow `super`, which creates the form and the picture loader.
    this.getImageCode()
  }

  sendMessageCode(): Promise<Result> {
    return this.requestCode((phone, imageCode) =>
      this.memberService.forgetPwdSendMessageCode(phone, imageCode),
    )
  }

  submit(): Promise<Result> {
    const { messageCode, password } = this.form.value
    return this.memberService.forgetPwd(this.getPhone(), messageCode, password)
  }
}
