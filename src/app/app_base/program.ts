import { packageModules } from '#/app/app_base/package_modules.ts'
import { InjectorObjectContainer, Ioc } from '#/framework/vq/object_container.ts'

/** Lets every area register its services, then lets each connect them. */
export function configureProgram(): void {
  const container = new InjectorObjectContainer()
  for (const module of packageModules) module.register?.(container)
  Ioc.use(container)
  for (const module of packageModules) module.configure?.(container)
}
