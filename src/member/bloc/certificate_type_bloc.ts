/*
 * Loads the identity dropdown in the app's language and keeps only the first certificate type from
 * it, while a failed request is passed on as it is.
 */
import type { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { Failure } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { IdentifyDropdownItemModel } from '#/member/model/identify_dropdown_model.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

/** The type of certificate that proves the user's identity. It is the first type that the server offers. */
export class CertificateTypeBloc extends RxContentBloc<IdentifyDropdownItemModel | undefined> {
  private readonly memberService: IMemberService
  private readonly appService: IAppService

  constructor(memberService: IMemberService, appService: IAppService) {
    super()
    this.memberService = memberService
    this.appService = appService
  }

  protected async getContentData() {
    // Mandarin stands in when the app service has no language, so the request always names one.
    const language = this.appService.languageType.value ?? LanguageType.mandarin
    const result = await this.memberService.fetchIdentifyDropdown(language)
    // An empty list gives undefined, which is why the content type allows it.
    return result instanceof Failure ? result : result.data.certificateTypes[0]
  }
}
