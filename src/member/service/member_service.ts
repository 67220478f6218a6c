import { formTexts } from '#/account/intl/form_texts.ts'
import type { User } from '#/account/model/user.ts'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { RedDotModel } from '#/core/contract/red_dot_service.ts'
import { toFilePart } from '#/core/http/file_part.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import type { OrderByGet } from '#/core/http/orders_by_get.ts'
import { fromJsonHttpResult, RemoteService, toAccepted } from '#/core/http/remote_service.ts'
import { isRefusal, toResult, toResultVoid } from '#/core/http/to_result.ts'
import { askWhileWanted, whileWanted } from '#/core/http/while_wanted.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { fields, listOf, type Read } from '#/core/json/read_json.ts'
import type { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { wait } from '#/framework/vq/wait.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields, HttpFilePart } from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'
import { type IdentifyBoundModel, toIdentifyBound } from '#/member/model/identify_bound_model.ts'
import { type IdentifyDropdownModel, toIdentifyDropdown } from '#/member/model/identify_dropdown_model.ts'
import {
  type ModifyUserNameTipsModel,
  toModifyUserNameTips,
} from '#/member/model/modify_user_name_tips_model.ts'
import { type MyFollowModel, toMyFollowPaging } from '#/member/model/my_follow_model.ts'
import { type ReportDataModel, toReportData } from '#/member/model/report_data_model.ts'
import { toVipBenefit, type VipBenefitModel } from '#/member/model/vip_benefit_model.ts'
import { createDeviceReport, type DeviceReportServices } from '#/member/service/device_report.ts'
import type { FeedbackType } from '#/member/type/feedback_type.ts'

export interface Identity {
  readonly realName: string
  /** The number of the certificate. */
  readonly idNumber: string
  readonly idNumType: string
  readonly phone: string
  readonly verifyCode: string
}

export interface FeedbackInput {
  /** The user's address or number for an answer. */
  readonly contact: string
  readonly content: string
  readonly type: FeedbackType
  readonly picture?: File
}

export interface ReportInput {
  readonly kind: number
  readonly id: bigint
  readonly content: string
  readonly picture?: File
}

/**
 * What the servers do for users, apart from logging them in. Phone numbers must have the form that `fullPhone` gives
 * them. A change to the user ends after the user has been loaded again, so that all pages show the new value.
 */
export interface IMemberService {
  /**
   * Loads a picture with a code that only people can read. A cookie tells the server later which picture it has sent.
   */
  getImageCode(wanted: AbortSignal): Promise<Result<Uint8Array<ArrayBuffer>>>

  forgetPwdSendMessageCode(phone: string, imageCode: string): Promise<Result>
  /** Sets a new password. This may end the current login, because the login's token contains the old password. */
  forgetPwd(phone: string, verifyCode: string, password: string): Promise<Result>
  /** Ends the login on the server: the user has to log in again. */
  modifyPassword(oldPassword: string, newPassword: string): Promise<Result>

  bindPhoneSendMessageCode(phone: string): Promise<Result>
  bindPhone(phone: string, verifyCode: string, password: string): Promise<Result>
  /** Sends a code to the phone number that is bound now. */
  getOldPhoneMessageCode(): Promise<Result>
  getNewPhoneMessageCode(phone: string, oldCode: string): Promise<Result>
  /** Ends the login on the server: the user has to log in again. */
  modifyPhone(oldCode: string, newPhone: string, newCode: string): Promise<Result>

  getModifyNickNameTips(): Promise<Result<ModifyUserNameTipsModel>>
  modifyNickName(name: string): Promise<Result>
  modifyAvatar(picture: File): Promise<Result>
  modifyIntroduction(text: string): Promise<Result>

  fetchIdentifyDropdown(language: LanguageType): Promise<Result<IdentifyDropdownModel>>
  fetchIdentifyBoundInfo(): Promise<Result<IdentifyBoundModel>>
  /** Without a `phone` the code goes to the number that is bound now. */
  identifySendMessageCode(phone?: string): Promise<Result>
  bindIdentify(identity: Identity): Promise<Result>

  /** Returns whether the user may see the professional mode from now on. */
  feedback(form: FeedbackInput): Promise<Result<boolean>>
  getReportData(kind: number, id: bigint): Promise<Result<ReportDataModel>>
  report(form: ReportInput): Promise<Result>

  getFollowedUser(type: FollowedUserType, pageIndex?: number): Promise<Result<Paging<MyFollowModel>>>
  toggleFollow(type: FollowedUserType, userId: number, isFollow: boolean): Promise<Result>

  getVipBenefits(): Promise<Result<VipBenefitModel[]>>

  getRedDotList(): Promise<Result<RedDotModel[]>>
  /** The number of coupons that expire soon. */
  getExpiredCouponCount(): Promise<Result<number>>
}
export const IMemberService = serviceKey<IMemberService>('member.IMemberService')

/** How long a form waits to learn whether a change without an answer was made. */
const longestCheckMs = 3000

/** Files by the field names that the server expects. */
type Files = Readonly<Record<string, File | undefined>>

const { encrypt } = HttpSecurityService

const longestText = 1000
const longestUserId = 9_999_999_999

interface Services extends DeviceReportServices {
  readonly loginManager: IUserLoginManager
  readonly tokenManager: IHttpAuthenticationTokenManager
  /** The rule for passwords in the server's words, once it is known. */
  readonly getPasswordRule: () => string | undefined
}

export class MemberService extends RemoteService implements IMemberService {
  private readonly services: Services

  constructor(client: HttpClient, services: Services) {
    super(client)
    this.services = services
  }

  getImageCode(wanted: AbortSignal): Promise<Result<Uint8Array<ArrayBuffer>>> {
    const load = (signal: AbortSignal) =>
      this.client.until(signal).getFromBytes('account/VerifyImg', (bytes) => bytes)
    return toResult(whileWanted(load, wanted))
  }

  async forgetPwdSendMessageCode(phone: string, imageCode: string): Promise<Result> {
    return this.post('account/sendresetmessage', {
      handset: await encrypt(phone),
      api: 2,
      imgcode: imageCode,
    })
  }

  async forgetPwd(phone: string, verifyCode: string, password: string): Promise<Result> {
    const refusal = await this.refusePassword(password)
    if (refusal) return refusal
    const query = { handset: await encrypt(phone), verifyCode, password: await encrypt(password) }
    return this.refreshAfter(this.post('account/resetpwd', query))
  }

  async modifyPassword(oldPassword: string, newPassword: string): Promise<Result> {
    const refusal = await this.refusePassword(newPassword)
    if (refusal) return refusal
    const query = { oldpwd: await encrypt(oldPassword), newpwd: await encrypt(newPassword) }
    return this.refreshUnlessAnswered(this.post('member/changepwd', query))
  }

  async bindPhoneSendMessageCode(phone: string): Promise<Result> {
    return this.post('account/sendsmsmessage', { handset: await encrypt(phone), msgtype: 6 })
  }

  async bindPhone(phone: string, verifyCode: string, password: string): Promise<Result> {
    const refusal = await this.refusePassword(password)
    if (refusal) return refusal
    const query = { handset: await encrypt(phone), password: await encrypt(password), verifyCode }
    return this.refreshAfter(this.post('member/bindhandset', query))
  }

  getOldPhoneMessageCode(): Promise<Result> {
    return this.post('member/sendmodifyphonemsg')
  }

  async getNewPhoneMessageCode(phone: string, oldCode: string): Promise<Result> {
    return this.post('member/sendverifynewphone', { handset: await encrypt(phone), oldCode })
  }

  async modifyPhone(oldcode: string, newPhone: string, newcode: string): Promise<Result> {
    const query = { oldcode, newcode, newPhone: await encrypt(newPhone) }
    return this.refreshUnlessAnswered(this.post('member/updatephone', query))
  }

  getModifyNickNameTips(): Promise<Result<ModifyUserNameTipsModel>> {
    return this.getData('account/ModifyUserName', toModifyUserNameTips)
  }

  modifyNickName(newUserName: string): Promise<Result> {
    const change = this.orderByGet('account/DoModifyUserName', { newUserName })
    return this.refreshAndCheck(change, ({ userName }) => userName === newUserName)
  }

  modifyAvatar(picture: File): Promise<Result> {
    const former = this.services.loginManager.user.value?.headerPic
    const change = toResultVoid(this.upload('member/uploadheaderpic', { file: picture }))
    return this.refreshAndCheck(change, ({ headerPic }) => headerPic !== former)
  }

  async modifyIntroduction(desc: string): Promise<Result> {
    const refusal = refuseLongText(desc)
    if (refusal) return refusal
    return this.refreshAndCheck(this.post('member/savedescription', { desc }), (user) => user.desc === desc)
  }

  fetchIdentifyDropdown(lang: LanguageType): Promise<Result<IdentifyDropdownModel>> {
    return this.getData(withQuery('member/jsonshowidentity', { lang }), toIdentifyDropdown)
  }

  fetchIdentifyBoundInfo(): Promise<Result<IdentifyBoundModel>> {
    return this.getData('member/GetIdInfo', toIdentifyBound)
  }

  async identifySendMessageCode(phone?: string): Promise<Result> {
    return this.post('member/sendbindidnumbermsg', { handset: phone ? await encrypt(phone) : '' })
  }

  async bindIdentify({ realName, idNumber, idNumType, phone, verifyCode }: Identity): Promise<Result> {
    const { loginManager } = this.services
    const wanted = loginManager.untilLoginChanges
    const query = {
      realname: realName,
      idnumber: await encrypt(idNumber),
      idnumtype: idNumType,
      handset: await encrypt(phone),
      verifyCode,
      // The form doesn't ask for these values, but the server expects the fields.
      birthday: '',
      sex: '',
      countrycode: '',
    }
    const result = await this.refreshUnlessAnswered(this.post('member/bindidnumber2', query))
    if (result instanceof Success && !wanted.aborted) loginManager.changeUser({ isBindIdNumber: true })
    return result
  }

  async feedback({ contact, content, type, picture }: FeedbackInput): Promise<Result<boolean>> {
    const refusal = refuseLongText(content)
    if (refusal) return refusal
    const { model, ...versions } = await createDeviceReport(this.services)
    const query = { api: 2, content, qq: contact, ...versions, model, scoreType: type }
    const address = withQuery('tool/feedback', query)
    const reply = await toResult(this.upload(address, { imgFile: picture }))
    if (reply instanceof Failure) return reply
    const { data, msg } = reply.data
    const { isPro } = (data ?? {}) as { isPro?: unknown }
    return new Success(isPro === true, msg)
  }

  getReportData(kind: number, id: bigint): Promise<Result<ReportDataModel>> {
    return this.getData(withQuery('tool/getfeedbacktitle', { kind, id }), toReportData)
  }

  async report({ kind, id, content, picture }: ReportInput): Promise<Result> {
    const refusal = refuseLongText(content)
    if (refusal) return refusal
    const { model, ...versions } = await createDeviceReport(this.services)
    const address = withQuery('tool/feedback', { content, ...versions, Kind: kind, Id: id, model })
    const send = async () =>
      toReportReply(await this.client.post(address, undefined, await toFileParts({ imgFile: picture })))
    return toResultVoid(send())
  }

  getFollowedUser(type: FollowedUserType, pageIndex?: number): Promise<Result<Paging<MyFollowModel>>> {
    const address = withQuery('/member/GetFollowList', { type, pageIndex })
    return this.getJson(address, toMyFollowPaging)
  }

  toggleFollow(type: FollowedUserType, userId: number, isFollow: boolean): Promise<Result> {
    return this.orderByGet('member/OprFollow', { foType: type, likeId: userId, opr: isFollow ? 1 : 0 })
  }

  getVipBenefits(): Promise<Result<VipBenefitModel[]>> {
    return this.getJson('/account/GetVipRight', listOf(toVipBenefit))
  }

  getRedDotList(): Promise<Result<RedDotModel[]>> {
    return this.getJson('/Member/GetAllRedpots', toRedDots)
  }

  getExpiredCouponCount(): Promise<Result<number>> {
    return this.getJson('/Member/GetTicketAboutExpire', toCount)
  }

  private getData<T>(address: string, convert: (data: unknown) => T): Promise<Result<NonNullable<T>>> {
    return this.getJson(address, fromJsonHttpResult(convert))
  }

  private post(path: string, query: HttpFields = {}): Promise<Result> {
    return this.order(withQuery(path, query))
  }

  private orderByGet(order: OrderByGet, query: HttpFields): Promise<Result> {
    const address = withQuery(order, query)
    return toResultVoid(askWhileWanted(this.client, (it) => it.getFromJson(address, toAccepted)))
  }

  private async upload(address: string, files: Files): Promise<HttpResult> {
    return this.client.postAsJson(address, toAccepted, undefined, await toFileParts(files))
  }

  /** For a change after which the user stays logged in. */
  private async refreshAfter(change: Promise<Result>): Promise<Result> {
    const result = await this.refreshUnlessAnswered(change)
    if (result instanceof Success) await refreshUntilKnown(this.services.loginManager)
    return result
  }

  /**
   * For a change that the user's data show. If its answer is lost, `isMade` finds out from them whether the server has
   * made the change.
   */
  private async refreshAndCheck(change: Promise<Result>, isMade: (user: User) => boolean): Promise<Result> {
    const { loginManager } = this.services
    const result = await change
    if (result instanceof Failure && isRefusal(result)) return result
    const refresh = refreshUntilKnown(loginManager)
    // If the answer is lost, this request may get none either.
    await (result instanceof Success ? refresh : Promise.race([refresh, wait(longestCheckMs)]))
    const user = loginManager.user.value
    return result instanceof Failure && user && isMade(user) ? new Success() : result
  }

  /**
   * If the answer is lost, the server may have made the change all the same, and would refuse a second try. So the user
   * is loaded again, which shows whether it was made.
   */
  private async refreshUnlessAnswered(change: Promise<Result>): Promise<Result> {
    const result = await change
    // Not awaited, because this request may get no answer either.
    if (result instanceof Failure && !isRefusal(result)) void refreshUntilKnown(this.services.loginManager)
    return result
  }

  /**
   * Refuses a password that is too long for the login's token, which contains it. With such a password the user could
   * never log in again.
   */
  private async refusePassword(password: string): Promise<Failure | undefined> {
    const { loginManager, tokenManager, deviceService, getPasswordRule } = this.services
    const userId = loginManager.user.value?.userId ?? longestUserId
    const deviceId = await deviceService.getDeviceId()
    try {
      await tokenManager.createAuthenticationToken(userId, password, deviceId)
      return undefined
    } catch {
      return new Failure({ message: getPasswordRule() || currentTexts(formTexts).passwordTooLong })
    }
  }
}

/** These texts are sent in the address, of which the servers read only a limited length. */
const refuseLongText = (text: string): Failure | undefined =>
  text.length > longestText
    ? new Failure({ message: currentTexts(formTexts).textTooLong(longestText) })
    : undefined

async function toFileParts(files: Files): Promise<HttpFilePart[]> {
  const parts = Object.entries(files).map(([field, file]) => (file ? toFilePart(field, file) : []))
  return (await Promise.all(parts)).flat()
}

/**
 * The reply to a report is a sentence for the user. Only its words show whether the report was accepted. Other answers
 * are JSON.
 */
function toReportReply({ body, refusal }: HttpReply): HttpResult {
  if (refusal) throw refusal
  if (/^\s*[{<]/.test(body)) return HttpResult.fromJson(JSON.parse(body))
  return new HttpResult({ result: /(尽|盡|儘)快(处|處)理/.test(body), msg: body })
}

/** Reads a number, which the servers may also send as a text. */
const toCount: Read<number> = (json) => toInt(String(json))

/** Leaves out red dots for places that this app doesn't have. */
const toRedDots: Read<RedDotModel[]> = (json) => listOf(toRedDot)(json).flatMap((dot) => dot ?? [])

function toRedDot(json: unknown): RedDotModel | undefined {
  const { Channel, Kind, Num } = fields(json)
  const type = RedDotType.of(toCount(Channel), toCount(Kind))
  return type && { type, num: toCount(Num) }
}
