import { Fragment } from 'react'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import { getComponentTheme } from '#/ui/theme/component_theme.ts'
import { getMyColorData } from '#/ui/theme/my_color.ts'
import { getMyTheme } from '#/ui/theme/my_theme.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { variableOf } from '#/ui/theme/theme_sheet.ts'
import { getYqTheme } from '#/ui/theme/yq_theme.ts'

const fonts = [
  ...['semibold26', 'semibold22', 'semibold20', 'semibold18'],
  ...['medium16', 'medium14', 'medium12', 'medium11', 'medium10', 'medium8'],
  ...['regular18', 'regular16', 'regular14', 'regular12', 'regular11', 'regular10', 'regular8'],
  ...['display-medium', 'body-large', 'body-medium', 'title-medium', 'body-small'],
]

const Colours = ({ names }: { names: readonly string[] }) => (
  <ul className={styles.colours}>
    {names.map((name) => (
      <li key={name}>
        <span style={{ background: `var(${variableOf(name)})` }} />
        {variableOf(name)}
      </li>
    ))}
  </ul>
)

const styleSection: Section = {
  'surface.module.css': {
    use: 'The looks of layers over a page, if none of the dialogs, sheets and menus fits.',
    Example: () => (
      <>
        <div className={surfaces.dialog}>
          <h3 className={surfaces.dialogTitle}>提示</h3>
          <p className={surfaces.dialogContent}>确定不再关注这场比赛吗？</p>
          <div className={surfaces.dialogActions}>
            <button type="button" className={surfaces.dialogCancel}>
              取消
            </button>
            <button type="button" className={surfaces.dialogAction}>
              确定
            </button>
          </div>
        </div>
        <div className={surfaces.snackBar}>已保存到相册</div>
      </>
    ),
  },
  fonts: {
    use: 'Every text takes one of these: font: var(--medium14).',
    Example: () => (
      <p className={styles.fonts}>
        {fonts.map((name) => (
          <Fragment key={name}>
            <span style={{ font: `var(--${name})` }}>比分 3 : 1</span>
            <code>--{name}</code>
          </Fragment>
        ))}
      </p>
    ),
  },
  'design tokens': {
    use: 'The colours to take first: texts, backgrounds, borders.',
    Example: () => <Colours names={Object.keys(getYqTheme())} />,
  },
  'surface colours': {
    use: 'The colours of parts of the screen.',
    Example: () => <Colours names={Object.keys(getMyTheme())} />,
  },
  'component colours': {
    use: 'The colours of single components.',
    Example: () => <Colours names={Object.keys(getComponentTheme())} />,
  },
  palette: {
    use: 'Plain colours, if none of the others fits.',
    Example: () => <Colours names={Object.keys(getMyColorData())} />,
  },
}
export default styleSection
