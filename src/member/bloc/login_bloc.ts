/*
 * Logs the user in by password or by SMS code and remembers the last number that worked. Both ways
 * pass through `run`, which stores the number after a success, and both hand over the signal of
 * `loginWanted`, so that one abort reaches either kind of login. The form starts from the stored
 * number, and the picture is loaded only once the user switches to SMS login.
 */
import type { User } from '#/account/model/user.ts'
import type { IAccountRemoteService, PasswordLoginDemands } from '#/account/service/account_remote_service.ts'
import { phoneAreas } from '#/account/type/phone_area.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { DynamicExt } from '#/framework/vq/value_ext.ts'
import { emptyPhoneForm, PhoneBloc, type PhoneForm } from '#/member/bloc/phone_bloc.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

const keys = {
  lastLoginUserName: 'Member.lastLoginUserName',
  lastLoginPhoneArea: 'Member.lastLoginPhoneArea',
}

export interface LoginForm extends PhoneForm {
  readonly password: string
  readonly isLoginBySms: boolean
  readonly isAgreePrivacy: boolean
  /** Whether the server has accepted the code that the user read from a picture. */
  readonly isPictureRead: boolean
}

/** Whether everything is filled in. Whether it is correct is for the server to say. */
export function isCanLogin(form: LoginForm): boolean {
  if (form.phone === '') return false
  if (!form.isLoginBySms) return form.password !== ''
  // After an SMS code was sent, the picture's code has been cleared from the form. `isPictureRead`
  // then stands in for it, so the user need not read the new picture just to log in.
  return form.messageCode !== '' && (form.isPictureRead || !DynamicExt.isNullOrBlank(form.imageCode))
}

export class LoginBloc extends PhoneBloc<LoginForm> {
  /** Is aborted when the page closes, or when the user gives up a login that is under way. */
  private loginWanted = new AbortController()
  private readonly storage: IStorage
  private readonly accountService: IAccountRemoteService

  constructor(storage: IStorage, accountService: IAccountRemoteService, memberService: IMemberService) {
    // Read into a local, because `this` cannot be used before `super`. A stored value that is not
    // among `phoneAreas` falls back to `+86`.
    const phoneArea = storage.getString(keys.lastLoginPhoneArea)
    super(memberService, {
      ...emptyPhoneForm,
      phoneArea: phoneAreas.find((area) => area === phoneArea) ?? '+86',
      phone: storage.getString(keys.lastLoginUserName) ?? '',
      password: '',
      isLoginBySms: false,
      isAgreePrivacy: false,
      isPictureRead: false,
    })
    this.storage = storage
    this.accountService = accountService
  }

  setIsLoginBySms(isLoginBySms: boolean): void {
    this.change({ isLoginBySms })
    // Password login needs no picture, so one is requested only here. Each switch to SMS login
    // loads a new one.
    if (isLoginBySms) this.getImageCode()
  }

  login(demands: PasswordLoginDemands): Promise<Result<User>> {
    const { isLoginBySms, password } = this.form.value
    if (isLoginBySms) return this.smsLogin()
    return this.run(() =>
      this.accountService.login(this.getPhone(), password, demands, this.loginWanted.signal),
    )
  }

  smsLogin(): Promise<Result<User>> {
    const { messageCode } = this.form.value
    return this.run(() =>
      this.accountService.loginBySms(this.getPhone(), messageCode, this.loginWanted.signal),
    )
  }

  giveUpLogin(): void {
    this.loginWanted.abort()
    // An aborted controller stays aborted. Without a new one, the next login would start with a
    // signal that is already cancelled.
    this.loginWanted = new AbortController()
  }

  async sendMessageCode(): Promise<Result> {
    const result = await this.requestCode((phone, imageCode) =>
      this.accountService.loginSendMessageCode(phone, imageCode),
    )
    // Runs after `requestCode` has cleared `imageCode`. A failure leaves the flag as it was, so an
    // earlier success still counts.
    if (result instanceof Success) this.change({ isPictureRead: true })
    return result
  }

  override dispose(): void {
    super.dispose()
    // Ends a login that is still under way when the page closes.
    this.loginWanted.abort()
  }

  private async run(login: () => Promise<Result<User>>): Promise<Result<User>> {
    // Read before the wait, because the user can edit the form meanwhile. What gets stored is then
    // the number that was sent. Area and digits are kept apart, such as `+852` and `6123`, so that
    // the form can be filled in again.
    const { phone, phoneArea } = this.form.value
    const result = await login()
    if (result instanceof Success) {
      this.storage.putString(keys.lastLoginUserName, phone)
      this.storage.putString(keys.lastLoginPhoneArea, phoneArea)
    }
    return result
  }
}
