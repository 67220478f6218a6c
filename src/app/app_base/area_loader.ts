import type { PackageModule } from '#/core/contract/package_module.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { getPath } from '#/framework/vq_router2/router_page.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'

export interface LaterArea<Name> {
  /** How the route names of its pages begin. If a page fits several areas, the longest beginning decides. */
  readonly pages: readonly string[]
  /** The areas whose services this area looks up. */
  readonly needs?: readonly Name[]
  /** Loads the area's code. Absent if the pages belong to other areas but need more areas than those do. */
  readonly load?: () => Promise<PackageModule>
}

/** Lets all areas register their screens and services first, and connects them afterwards. */
export function addAreas(modules: readonly PackageModule[]): void {
  for (const module of modules) {
    PageRouter.register(module.routes ?? {})
    module.register?.(Ioc.container)
  }
  for (const module of modules) module.configure?.(Ioc.container)
}

/** Loads areas when they are wanted. Each is loaded once, and never without the areas that it needs. */
export class AreaLoader<Name extends string> {
  readonly names: readonly Name[]
  /** The names of the loaded areas. */
  readonly loaded = new ValueSubject<ReadonlySet<Name>>(new Set())
  readonly table: Readonly<Record<Name, LaterArea<Name>>>
  private readonly beginnings: readonly { readonly path: string; readonly name: Name }[]

  constructor(table: Readonly<Record<Name, LaterArea<NoInfer<Name>>>>) {
    this.table = table
    this.names = Object.keys(table) as Name[]
    this.beginnings = this.names
      .flatMap((name) => table[name].pages.map((routeName) => ({ path: getPath({ routeName }), name })))
      .sort((a, b) => b.path.length - a.path.length)
  }

  /** The area that the page with this path waits for. */
  areaOf(path: string): Name | undefined {
    const text = path.toLowerCase()
    return this.beginnings.find((beginning) => text.startsWith(beginning.path))?.name
  }

  /** After a failure the next call tries again. */
  async load(names: readonly Name[]): Promise<void> {
    const missing = [...this.withNeeds(names)].filter((name) => !this.loaded.value.has(name))
    const modules = await Promise.all(missing.map((name) => this.table[name].load?.()))
    // Another call may have added some of these areas meanwhile.
    const added = this.loaded.value
    const fresh = modules.flatMap((module, index) => (added.has(missing[index]!) ? [] : (module ?? [])))
    if (fresh.length === 0) return
    this.loaded.next(new Set([...added, ...missing]))
    installAreaThemes(fresh)
    addAreas(fresh)
  }

  /** Loads every area by itself, so that one that fails keeps no other out. */
  loadAll(onFailure: (name: Name, error: unknown) => void): void {
    for (const name of this.names) this.load([name]).catch((error) => onFailure(name, error))
  }

  withNeeds(names: readonly Name[], found = new Set<Name>()): ReadonlySet<Name> {
    for (const name of names) {
      if (!found.has(name)) this.withNeeds(this.table[name].needs ?? [], found.add(name))
    }
    return found
  }
}
