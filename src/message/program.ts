import type { PackageModule } from '#/core/contract/package_module.ts'
import { messageRouter } from '#/message/router.tsx'

export const messageModule: PackageModule = { routes: messageRouter }
