/*
 * Lists the theme's variables in four groups, each with a swatch. The theme functions are called
 * for their keys alone; the colour comes from the CSS variable, so a swatch shows what the page
 * around it resolves. A new key in a theme appears here by itself.
 */
import { getComponentTheme } from '#/ui/theme/component_theme.ts'
import { getMyColorData } from '#/ui/theme/my_color.ts'
import { getMyTheme } from '#/ui/theme/my_theme.ts'
import { variableOf } from '#/ui/theme/theme_sheet.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'
import styles from './colours.module.css'

const parts = {
  'Design tokens': getYqTheme,
  Surfaces: getMyTheme,
  Components: getComponentTheme,
  Palette: getMyColorData,
}

export default function Colours() {
  return Object.entries(parts).map(([title, part]) => (
    <section key={title} className={styles.part}>
      <h2>{title}</h2>
      <ul>
        {Object.keys(part()).map((name) => (
          <li key={name}>
            <span style={{ background: `var(${variableOf(name)})` }} />
            {variableOf(name)}
          </li>
        ))}
      </ul>
    </section>
  ))
}
