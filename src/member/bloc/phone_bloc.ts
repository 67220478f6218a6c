import { CountDown } from '#/account/bloc/count_down.ts'
import { fullPhone, type TypedPhone } from '#/account/type/phone_area.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { DynamicExt } from '#/framework/vq/value_ext.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

/** What the user has typed. */
export interface PhoneForm extends TypedPhone {
  /** The code that the user has read from the picture. */
  readonly imageCode: string
  /** The code that the user has received by SMS. */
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
    // Each picture with a code comes with a cookie. If the cookie of an older picture arrived last, the server would
    // refuse the code from this picture.
    this.loading.abort()
    this.loading = new AbortController()
    return this.memberService.getImageCode(this.loading.signal)
  }
}

/**
 * The state of a form that proves a phone number with an SMS code. Before that code is sent, the user has to read
 * another code from a picture.
 */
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

  /** Loads a new picture. The code that was read from the old one no longer counts, so it is removed. */
  getImageCode(): void {
    this.change({ imageCode: '' } as Partial<F>)
    void this.imageCode.load()
  }

  /**
   * Asks for an SMS code. Then a new picture is needed, because the server accepts or refuses each picture only once.
   */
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

/** Whether everything is filled in that is needed to ask for an SMS code. */
export const isMessageCodeEnabled = ({ phone, imageCode }: PhoneForm): boolean =>
  phone !== '' && !DynamicExt.isNullOrBlank(imageCode)
