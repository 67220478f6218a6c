import { CountDown } from '#/account/bloc/count_down.ts'
import { fullPhone, type TypedPhone } from '#/account/type/phone_area.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { DynamicExt } from '#/framework/vq/value_ext.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

/** What the person has typed. */
export interface PhoneForm extends TypedPhone {
  /** Read off the picture. */
  readonly imageCode: string
  /** Received by phone. */
  readonly messageCode: string
}

export const emptyPhoneForm: PhoneForm = { phoneArea: '+86', phone: '', imageCode: '', messageCode: '' }

class ImageCodeBloc extends RxContentBloc<Uint8Array<ArrayBuffer>> {
  private readonly memberService: IMemberService
  private loading = new AbortController()

  constructor(memberService: IMemberService) {
    super()
    this.memberService = memberService
  }

  protected getContentData() {
    // The cookie of an older picture that came last would make the code off this one wrong.
    this.loading.abort()
    this.loading = new AbortController()
    return this.memberService.getImageCode(this.loading.signal)
  }
}

/** For every form that proves a phone number: by a code sent there, for which a code is read off a picture first. */
export class PhoneBloc<F extends PhoneForm = PhoneForm> implements IDispose {
  readonly form: SeededSubject<F>
  readonly imageCode: ImageCodeBloc
  readonly countDown = new CountDown()

  constructor(memberService: IMemberService, form: F) {
    this.imageCode = new ImageCodeBloc(memberService)
    this.form = new ValueSubject(form)
  }

  change(part: Partial<F>): void {
    this.form.next({ ...this.form.value, ...part })
  }

  getPhone(): string {
    return fullPhone(this.form.value)
  }

  /** A new picture makes what was read off the old one useless. */
  getImageCode(): void {
    this.change({ imageCode: '' } as Partial<F>)
    void this.imageCode.load()
  }

  /** Accepted or refused, a picture is good for one time. */
  async requestCode(send: (phone: string, imageCode: string) => Promise<Result>): Promise<Result> {
    const result = await send(this.getPhone(), this.form.value.imageCode)
    if (result instanceof Success || isRefusal(result)) this.getImageCode()
    return result
  }

  dispose(): void {
    this.form.close()
    this.imageCode.dispose()
    this.countDown.dispose()
  }
}

/** Whether all is filled in that a code takes. */
export const isMessageCodeEnabled = ({ phone, imageCode }: PhoneForm): boolean =>
  phone !== '' && !DynamicExt.isNullOrBlank(imageCode)
