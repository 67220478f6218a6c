import type { PackageModule } from '#/core/contract/package_module.ts'

export const guessModule: PackageModule = {}
