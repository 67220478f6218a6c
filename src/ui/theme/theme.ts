import type { PackageModule } from '#/core/contract/package_module.ts'
import { hideBrokenPictures } from '#/ui/theme/hide_broken_pictures.ts'
import { areaSheet, sharedSheet } from '#/ui/theme/theme_sheet.ts'
import './base.css'
// The first screen doesn't need this sheet, but it must not load later: a new sheet with layers makes the browser lay
// out all pages again.
import './control.module.css'
import './text_styles.css'

/*
 * How to style a view
 *
 * Write a CSS module beside the view, and take colours, text styles and sizes from variables:
 *
 *   .name {
 *     padding: var(--gap-s) var(--gap-l);
 *     border-bottom: var(--divider);
 *     color: var(--text1);
 *     font: var(--regular14);
 *   }
 *
 * - Colours: every name in yq_theme.ts, my_color.ts, my_theme.ts and component_theme.ts, in kebab case: `primaryBg2`
 *   is `var(--primary-bg2)`.
 * - Text styles (text_styles.css) set size, weight and line height, but not the colour. Gaps, radii, the bar's height and
 *   safe areas are in base.css, which also removes margins, borders and backgrounds from native elements.
 * - Colours for a single area are in a `ThemePart` in the area's theme.ts, which its program.ts names. With
 *   `theme: { guess: getGuessTheme }`, the area's `panelColor` is `var(--guess-panel-color)`.
 * - Ready looks of buttons, bars, inputs, dialogs and menus are classes in the *.module.css files here:
 *   `import buttons from '#/ui/theme/button.module.css'`, then `className={buttons.filled}`. The rules of your own class
 *   win over them.
 * - Light and dark mode need no rules of their own. `data-theme="light"` on an element keeps everything inside it light.
 * - Some views are dark in both modes, with white text. On a black page their edge would be invisible, so in dark mode
 *   they are lighter: `light-dark(…, var(--bg3))`.
 * - SVG reads the variables too. A canvas needs values: `cssColor(getYqTheme(isDarkMode.value).designRed)`.
 * - Every look and colour can be seen at /gallery while developing. Add your views there: a file in ui/gallery/sections.
 */

function adopt(css: string): void {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(css)
  document.adoptedStyleSheets.push(sheet)
}

/** Adds the shared colours and those of the areas to the page. */
export function installThemes(modules: readonly PackageModule[] = []): void {
  hideBrokenPictures()
  adopt(sharedSheet())
  installAreaThemes(modules)
}

/** Adds the colours of areas that are loaded later. */
export function installAreaThemes(modules: readonly PackageModule[]): void {
  adopt(areaSheet(Object.assign({}, ...modules.map((module) => module.theme))))
}
