import type { ThemePart } from '#/core/contract/package_module.ts'
import { getComponentTheme } from '#/ui/theme/component_theme.ts'
import { cssColor } from '#/ui/theme/css_color.ts'
import { getMyColorData } from '#/ui/theme/my_color.ts'
import { getMyTheme } from '#/ui/theme/my_theme.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

/** The CSS variable of a colour: `primaryBg2` gives `--primary-bg2`. */
export const variableOf = (name: string): string =>
  `--${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}`

/** The style sheet of all colours: the shared ones and those of each area. Every variable knows both its modes. */
export function themeSheet(areas: Readonly<Record<string, ThemePart>>): string {
  const declarations: string[] = []
  const changing: string[] = []
  const add = (prefix: string, part: ThemePart) => {
    const dark = part(true)
    for (const [name, light] of Object.entries(part(false))) {
      const variable = prefix + variableOf(name).slice(2)
      const values = [light, dark[name]!].map(cssColor)
      if (values[0] !== values[1]) changing.push(variable)
      declarations.push(`${variable}: light-dark(${values});`)
    }
  }
  for (const part of [getYqTheme, getMyColorData, getMyTheme, getComponentTheme]) add('--', part)
  for (const [area, part] of Object.entries(areas)) add(`${variableOf(area)}-`, part)

  return [
    `:root, [data-theme] { ${declarations.join('\n')} }`,
    // A variable blends only when it is known to be a colour, and only when it is named.
    ...changing.map(
      (name) => `@property ${name} { syntax: "<color>"; inherits: true; initial-value: #0000; }`,
    ),
    `:root[data-blends] { transition: 200ms linear; transition-property: ${changing}; }`,
  ].join('\n')
}
