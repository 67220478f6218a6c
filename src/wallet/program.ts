import type { PackageModule } from '#/core/contract/package_module.ts'
import { walletRouter } from '#/wallet/router.tsx'

export const walletModule: PackageModule = {
  routes: walletRouter,
}
