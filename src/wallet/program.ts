/*
 * Plugs the wallet into the app by handing over its routes, its theme and its services. Each
 * service is given as a factory that looks up what it needs in the container, so the services are
 * linked by their contracts.
 */
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IMembershipService } from '#/core/contract/membership_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { IPriceService } from '#/core/contract/price_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { MembershipService } from '#/wallet/membership/membership_service.ts'
import { walletRouter } from '#/wallet/router.tsx'
import { IWalletService, WalletService } from '#/wallet/service/wallet_service.ts'
import { getWalletTheme } from '#/wallet/theme.ts'

export const walletModule: PackageModule = {
  routes: walletRouter,
  theme: { wallet: getWalletTheme },
  register(container) {
    container.registerSingleton(
      IWalletService,
      (it) => new WalletService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
    // Prices come from the wallet service itself. Looking it up, instead of making another one,
    // lets both contracts share a single object.
    container.registerSingleton(IPriceService, (it) => it.getRequired(IWalletService))
    // The payment, login and toast services aren't registered by this module, so they must be in
    // the container by the time this factory runs.
    container.registerSingleton(
      IMembershipService,
      (it) =>
        new MembershipService({
          walletService: it.getRequired(IWalletService),
          paymentService: it.getRequired(IPaymentService),
          loginManager: it.getRequired(IUserLoginManager),
          toastService: it.getRequired(IToastService),
        }),
    )
  },
}
