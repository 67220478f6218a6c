import type { ReactNode } from 'react'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'

/** Lets each of the areas register its screens and services, then lets each connect them. */
export function addAreas(modules: readonly PackageModule[]): void {
  for (const module of modules) {
    PageRouter.register(module.routes ?? {})
    module.register?.(Ioc.container)
  }
  for (const module of modules) module.configure?.(Ioc.container)
}

export const areAllAreasThere = new ValueSubject(false)
let loading: Promise<void> | undefined

/** Brings the areas that the first screen does without. After a failure the next call tries again. */
export function loadLaterAreas(): Promise<void> {
  loading ??= load().catch((error) => {
    loading = undefined
    throw error
  })
  return loading
}

async function load(): Promise<void> {
  const { laterModules } = await import('#/app/app_base/later_modules.ts')
  installAreaThemes(laterModules)
  addAreas(laterModules)
  areAllAreasThere.next(true)
}

const Content = ({ children }: { children: ReactNode }) => children

/** Holds its content back until all areas are there, and brings them if need be. */
export const WithAllAreas = lazyScreen(async () => {
  await loadLaterAreas()
  return Content
})
