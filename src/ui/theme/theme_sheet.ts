import type { ThemePart } from '#/core/contract/package_module.ts'
import { getComponentTheme } from '#/ui/theme/component_theme.ts'
import { cssColor } from '#/ui/theme/css_color.ts'
import { getMyColorData } from '#/ui/theme/my_color.ts'
import { getMyTheme } from '#/ui/theme/my_theme.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

/** The CSS variable of a colour: `primaryBg2` gives `--primary-bg2`. */
export const variableOf = (name: string): string =>
  `--${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}`

/**
 * Each variable contains the colours of both modes. The browser chooses one by the `color-scheme` at the place where it
 * is used.
 */
function declarations(part: ThemePart, prefix = '--'): string[] {
  const dark = part(true)
  return Object.entries(part(false)).map(
    ([name, light]) =>
      `${prefix}${variableOf(name).slice(2)}: light-dark(${cssColor(light)}, ${cssColor(dark[name]!)});`,
  )
}

const sheet = (lines: readonly string[]) => `:root { ${lines.join('\n')} }`

/** The style sheet with the shared colours. */
export const sharedSheet = (): string =>
  sheet([getYqTheme, getMyColorData, getMyTheme, getComponentTheme].flatMap((part) => declarations(part)))

/** The style sheet with the colours of single areas. The name of the area is part of each variable's name. */
export const areaSheet = (areas: Readonly<Record<string, ThemePart>>): string =>
  sheet(Object.entries(areas).flatMap(([area, part]) => declarations(part, `${variableOf(area)}-`)))
