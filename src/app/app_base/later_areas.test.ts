import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { packageModules } from '#/app/app_base/package_modules.ts'

const { names, table } = laterAreas

it('each page waits for the area that has it, and pages of the first screen wait for none', async () => {
  const wrong: string[] = []
  const check = (paths: object | undefined, owner?: (typeof names)[number]) => {
    for (const path of Object.keys(paths ?? {})) {
      const awaited = laterAreas.areaOf(path)
      // An area without code of its own is right too if it also loads the area that has the page.
      const isBrought = owner && awaited && !table[awaited].load && laterAreas.withNeeds([awaited]).has(owner)
      if (awaited !== owner && !isBrought)
        wrong.push(`${path} waits for ${awaited}, and is in ${owner ?? 'the first screen'}`)
    }
  }
  for (const name of names) check((await table[name].load?.())?.routes, name)
  for (const { routes } of packageModules) {
    const { '/web': _web, ...others } = routes ?? {}
    check(others)
  }
  expect(wrong).toEqual([])
})

const read = (file: string) => readFileSync(file, 'utf8')
const sourcesOf = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test|\.d)\.tsx?$/.test(file))
    .map((file) => join(folder, file))

/** The files and everything that they import. */
function withImports(files: readonly string[], found = new Set<string>()): ReadonlySet<string> {
  for (const file of files) {
    if (found.has(file) || !existsSync(file)) continue
    found.add(file)
    const targets = [...read(file).matchAll(/(?:from|import)\s*\(?\s*'([#.][^']+\.tsx?)'/g)]
    withImports(
      targets.map(([, target]) =>
        target!.startsWith('#/') ? join('src', target!.slice(2)) : join(dirname(file), target!),
      ),
      found,
    )
  }
  return found
}

/** The areas needed by this one, or by those of its pages that have an entry of their own because they need more. */
const neededBy = (name: (typeof names)[number]) =>
  laterAreas.withNeeds(
    names.filter((other) => other === name || (other.startsWith(`${name}_`) && !table[other].load)),
  )

/**
 * A missing name only fails while the other area is still loading, so no other test would notice. Keys that are looked
 * up in a table with an entry for each sport don't count: when a page for one sport is open, the area of that sport is
 * loaded already.
 */
it('each area names the others whose services it looks up', () => {
  const areas = names.filter((name) => table[name].load)
  const owners = new Map(
    areas.flatMap((name) =>
      sourcesOf(`src/${name}`).flatMap((file) =>
        [...read(file).matchAll(/\.register(?:Singleton)?\(\s*(\w+)\b(?!\[)/g)].map(
          ([, key]) => [key!, name] as const,
        ),
      ),
    ),
  )
  const missing = areas.flatMap((name) => {
    const lookups = [...withImports(sourcesOf(`src/${name}`))].flatMap((file) =>
      [...read(file).matchAll(/\b(?:get|getRequired|useService)\(\s*(\w+)\b(?!\[)/g)].map(([, key]) => key!),
    )
    return lookups
      .filter((key) => owners.has(key) && !neededBy(name).has(owners.get(key)!))
      .map((key) => `${name}: ${key} comes with ${owners.get(key)}`)
  })
  expect(new Set(missing)).toEqual(new Set())
})
