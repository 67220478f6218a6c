import { Login } from '#/core/contract/login.ts'
import { RouterPage } from '#/framework/vq_router2/router_page.ts'

/** The login by phone number alone. */
export class AccountLogin extends Login {
  static override readonly routeName = 'AccountLogin'
}

/** The login by one click, where the carrier allows it. */
export class ELogin extends RouterPage {
  static override readonly routeName = 'ELogin'
}

export class ForgetPassword extends RouterPage {
  static override readonly routeName = 'ForgetPassword'
  readonly title?: string

  constructor(title?: string) {
    super()
    this.title = title
  }

  override toJson() {
    return { title: this.title }
  }
}
