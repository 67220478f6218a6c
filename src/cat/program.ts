import { catRouter } from '#/cat/router.tsx'
import type { PackageModule } from '#/core/contract/package_module.ts'

export const catModule: PackageModule = { routes: catRouter }
