/*
 * Renders samples of the theme's CSS modules on plain HTML elements, without the view kit's
 * components. The exported component stacks four blocks, and each passes its samples through
 * Group, which adds the heading and the shared layout. What state there is stays inside a block:
 * Buttons keeps one pressed flag and Controls keeps the slider's position. The bars and surfaces
 * are still pictures whose buttons have no handlers.
 */
import { ChevronLeft, House, MessageCircle, Search, Star, UserRound } from 'lucide-react'
import { type ReactNode, useId, useState } from 'react'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import controls from '#/ui/theme/control.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import styles from './components.module.css'

export default function Components() {
  return (
    <div className={styles.groups}>
      <Bars />
      <Buttons />
      <Controls />
      <Surfaces />
    </div>
  )
}

/**
 * Puts the samples into a div of their own, so that the layout of `styles.group` applies to them
 * and not to the heading.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section>
      <h2 className={styles.title}>{title}</h2>
      <div className={styles.group}>{children}</div>
    </section>
  )
}

/**
 * The selected tab is fixed: `index === 0` holds for the first entry alone, and no tab has a
 * handler that could change it. The buttons in the upper bar contain just an icon, so their
 * aria-label is the only name that a screen reader can find.
 */
function Bars() {
  return (
    <Group title="Bars">
      <div className={bars.appBar}>
        <button type="button" className={bars.iconButton} aria-label="返回">
          <ChevronLeft />
        </button>
        <h3 className={bars.appBarTitle}>比赛详情</h3>
        <div className={bars.appBarActions}>
          <button type="button" className={bars.iconButton} aria-label="搜索">
            <Search />
          </button>
        </div>
      </div>
      <div className={bars.bottomBar} role="tablist">
        {[
          { name: '比分', Icon: House },
          { name: '关注', Icon: Star },
          { name: '社区', Icon: MessageCircle },
          { name: '我的', Icon: UserRound },
        ].map(({ name, Icon }, index) => (
          <button
            key={name}
            type="button"
            role="tab"
            className={bars.bottomBarItem}
            aria-selected={index === 0}
          >
            <Icon />
            {name}
          </button>
        ))}
      </div>
    </Group>
  )
}

/**
 * The outer map runs once for enabled and once for disabled, so three looks give two rows and six
 * buttons. The class name is also the React key within a row, so the looks must resolve to
 * different names.
 */
function Buttons() {
  // One flag drives all four toggles. Each look gets a pair whose second button shows the opposite
  // of the first, so it starts as pressed, not pressed. A click on any of the four flips the flag,
  // and both pairs change together.
  const [isChosen, setIsChosen] = useState(true)
  const looks = [buttons.filled, buttons.outlined, buttons.text]
  const choices = [buttons.check, buttons.primaryCheck]
  return (
    <Group title="Buttons">
      {[false, true].map((isDisabled) => (
        <div key={`${isDisabled}`} className={styles.row}>
          {looks.map((look) => (
            <button key={look} type="button" className={look} disabled={isDisabled}>
              {isDisabled ? '不可用' : '确定'}
            </button>
          ))}
        </div>
      ))}
      <div className={styles.row}>
        {choices.map((look) =>
          [isChosen, !isChosen].map((isPressed, index) => (
            <button
              // biome-ignore lint/suspicious/noArrayIndexKey: the two stay in their places.
              key={`${look}${index}`}
              type="button"
              className={look}
              aria-pressed={isPressed}
              onClick={() => setIsChosen(!isChosen)}
            >
              选项
            </button>
          )),
        )}
      </div>
    </Group>
  )
}

/**
 * The checkboxes, switches and radios use `defaultChecked` or nothing, so the browser keeps their
 * state. Only the slider is controlled by React, because its value is also needed for styling.
 */
function Controls() {
  // A range input without min and max runs from 0 to 100, so the number can be used directly as a
  // percentage: 40 becomes `--value: 40%`. With other limits it would have to be converted first.
  // `valueAsNumber` keeps the state a number, where `value` would give a string.
  const [value, setValue] = useState(40)
  // Radios exclude each other by sharing a name. An id made for this instance keeps the pair apart
  // from radios elsewhere on the page.
  const radios = useId()
  return (
    <Group title="Controls">
      <input className={controls.input} placeholder="请输入手机号" aria-label="手机号" />
      <div className={styles.row}>
        <input type="checkbox" className={controls.checkbox} defaultChecked aria-label="同意" />
        <input type="checkbox" className={controls.checkbox} aria-label="记住" />
        <input type="radio" name={radios} className={controls.radio} defaultChecked aria-label="主队" />
        <input type="radio" name={radios} className={controls.radio} aria-label="客队" />
        <input type="checkbox" className={controls.switch} defaultChecked aria-label="进球提醒" />
        <input type="checkbox" className={controls.switch} aria-label="红牌提醒" />
      </div>
      <input
        type="range"
        className={controls.slider}
        aria-label="音量"
        value={value}
        style={{ '--value': `${value}%` }}
        onChange={(event) => setValue(event.target.valueAsNumber)}
      />
    </Group>
  )
}

function Surfaces() {
  return (
    <Group title="Surfaces">
      <div className={styles.shade}>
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
      </div>
      <div className={`${surfaces.popupMenu} ${styles.item}`}>置顶</div>
      <div className={surfaces.snackBar}>已保存到相册</div>
    </Group>
  )
}
