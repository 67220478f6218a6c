import type { PackageModule } from '#/core/contract/package_module.ts'
import { hubRouter } from '#/hub/router.tsx'

export const hubModule: PackageModule = { routes: hubRouter }
