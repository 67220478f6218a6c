import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'

/** Lets the person log in, by one click where the carrier allows it. Closes by itself once somebody is logged in. */
export class Login extends RouterPage {
  static override readonly routeName: string = 'Login'
  /** Opened in place of the login page after the login. */
  readonly returnUrl?: string

  constructor(returnUrl?: string) {
    super()
    this.returnUrl = returnUrl
  }

  static fromJson({ returnUrl }: RouteArguments): Login {
    return new Login(returnUrl)
  }

  override toJson() {
    return { returnUrl: this.returnUrl }
  }
}
