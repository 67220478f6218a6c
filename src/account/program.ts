import { prepareOneClickLogin } from '#/account/one_click_login/one_click_number.ts'
import { PaymentService } from '#/account/payment/payment_service.ts'
import { AccountRemoteService, IAccountRemoteService } from '#/account/service/account_remote_service.ts'
import { BallAccountApi } from '#/account/service/ball_account_api.ts'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import { IThirdPartyAuthCallBackService } from '#/account/service/third_party_auth_call_back_service.ts'
import {
  IThirdPartyRemoteService,
  ThirdPartyRemoteService,
} from '#/account/service/third_party_remote_service.ts'
import { IUserLoginManager, UserLoginManager } from '#/account/service/user_login_manager.ts'
import { initSharing } from '#/account/share/init_sharing.ts'
import { Share } from '#/account/share/share.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IDeviceService } from '#/core/contract/device_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'

const loginServices = (container: ObjectContainer) => ({
  deviceService: container.getRequired(IDeviceService),
  tokenManager: container.getRequired(IHttpAuthenticationTokenManager),
  loginManager: container.getRequired(IUserLoginManager),
})

function connectWebPages(container: ObjectContainer): void {
  const loginManager = container.getRequired(IUserLoginManager)
  BallWeb.onLogout = () => loginManager.logout()
  BallWeb.onRefreshUser = () => {
    container.getRequired(IPaymentService).forgetBalances()
    return refreshUntilKnown(loginManager)
  }
}

export const accountModule: PackageModule = {
  register(container) {
    container.registerSingleton(
      IUserLoginManager,
      (it) =>
        new UserLoginManager(
          it.getRequired(ILogger),
          it.get(IStorage),
          it.getRequired(IHttpAuthenticationTokenManager),
          () => it.getRequired(IAccountRemoteService).getUser(),
        ),
    )
    container.registerSingleton(ICurrentUserService, (it) => it.getRequired(IUserLoginManager))
    container.registerSingleton(
      IAccountRemoteService,
      (it) =>
        new AccountRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api), loginServices(it)),
    )
    container.registerSingleton(IThirdPartyAuthCallBackService, () => ({
      authCallBackSubject: new ValueSubject(),
    }))
    container.registerSingleton(
      IThirdPartyRemoteService,
      (it) =>
        new ThirdPartyRemoteService(
          HttpService.createHttpClient(it, HttpRequestUrlType.api),
          loginServices(it),
          it.getRequired(IThirdPartyAuthCallBackService),
        ),
    )
    container.registerSingleton(
      IPaymentService,
      (it) =>
        new PaymentService(
          it.getRequired(IUserLoginManager),
          it.getRequired(IToastService),
          it.getRequired(ILogger),
          it.getRequired(IStorage),
        ),
    )
    container.registerSingleton(
      IShare,
      (it) => new Share(it.getRequired(IAppService), it.getRequired(IToastService), it.getRequired(ILogger)),
    )
  },
  configure(container) {
    BallAccountApi.configure(container)
    connectWebPages(container)
    const logger = container.getRequired(ILogger)
    initSharing().catch((error) => logger.e('WeChat or QQ takes nothing from the app', error))
    void prepareOneClickLogin(logger)
  },
}
