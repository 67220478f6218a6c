import type { PackageModule } from '#/core/contract/package_module.ts'

export const uiModule: PackageModule = {}
