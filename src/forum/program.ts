import type { PackageModule } from '#/core/contract/package_module.ts'
import { forumRouter } from '#/forum/router.tsx'

export const forumModule: PackageModule = { routes: forumRouter }
