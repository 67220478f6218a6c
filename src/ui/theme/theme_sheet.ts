import type { ThemePart } from '#/core/contract/package_module.ts'
import { getComponentTheme } from '#/ui/theme/component_theme.ts'
import { cssColor } from '#/ui/theme/css_color.ts'
import { getMyColorData } from '#/ui/theme/my_color.ts'
import { getMyTheme } from '#/ui/theme/my_theme.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

/** The CSS variable of a colour: `primaryBg2` gives `--primary-bg2`. */
export const variableOf = (name: string): string =>
  `--${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}`

/** Each variable holds both modes; the place where it is used decides between them. */
function declarations(part: ThemePart, prefix = '--'): string[] {
  const dark = part(true)
  return Object.entries(part(false)).map(
    ([name, light]) =>
      `${prefix}${variableOf(name).slice(2)}: light-dark(${cssColor(light)}, ${cssColor(dark[name]!)});`,
  )
}

/** The style sheet of all colours: the shared ones and those of each area. */
export function themeSheet(areas: Readonly<Record<string, ThemePart>>): string {
  const shared = [getYqTheme, getMyColorData, getMyTheme, getComponentTheme]
  return `:root { ${[
    ...shared.flatMap((part) => declarations(part)),
    ...Object.entries(areas).flatMap(([area, part]) => declarations(part, `${variableOf(area)}-`)),
  ].join('\n')} }`
}
