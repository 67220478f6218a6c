import type { ThemePart } from '#/core/contract/package_module.ts'
import { getComponentTheme } from '#/ui/theme/component_theme.ts'
import { cssColor } from '#/ui/theme/css_color.ts'
import { getMyColorData } from '#/ui/theme/my_color.ts'
import { getMyTheme } from '#/ui/theme/my_theme.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)

/** The style sheet of all colours: the shared ones and those of each area. Every variable knows both its modes. */
export function themeSheet(areas: Readonly<Record<string, ThemePart>>): string {
  const properties: string[] = []
  const declarations: string[] = []
  const add = (prefix: string, part: ThemePart) => {
    const dark = part(true)
    for (const [name, light] of Object.entries(part(false))) {
      const variable = `--${prefix}${kebab(name)}`
      declarations.push(`${variable}: light-dark(${cssColor(light)}, ${cssColor(dark[name]!)});`)
      // Only a variable that is known to be a colour can blend from one mode into the other.
      properties.push(`@property ${variable} { syntax: "<color>"; inherits: true; initial-value: #0000; }`)
    }
  }
  for (const part of [getYqTheme, getMyColorData, getMyTheme, getComponentTheme]) add('', part)
  for (const [area, part] of Object.entries(areas)) add(`${kebab(area)}-`, part)
  return `${properties.join('\n')}\n:root, [data-theme] {\n${declarations.join('\n')}\n}`
}
