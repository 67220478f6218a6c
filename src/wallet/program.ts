import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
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
  },
}
