/*
 * Shows the controls for choosing: one of several, several of many, on or off, and free text. Each
 * example holds the chosen value in its own state and passes it back with a callback, since the
 * controls of the kit are driven from outside. The grid and the long list share `toggled`, one
 * with indexes and the other with names. The plain inputs at the end mostly keep their own state
 * in the browser.
 */
import { useId, useState } from 'react'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import controls from '#/ui/theme/control.module.css'
import { FilterIconButton } from '#/ui/view/option_filter/filter_icon_button.tsx'
import { OptionFilterWidget } from '#/ui/view/option_filter/option_filter_widget.tsx'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { OptionButtonGridWidget } from '#/ui/view_kit/control/option_button_grid_widget.tsx'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { TitleRadio } from '#/ui/view_kit/control/title_radio.tsx'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'

const periods = ['全场', '半场', '加时']
const years = [2026, 2025, 2024, 2023, 2022]
/**
 * The filter and the grid below refer to these names by index, so a new order changes what their
 * initial choices mean.
 */
const cups = ['英超', '西甲', '意甲', '德甲', '法甲', '亚洲冠军联赛精英赛', '中超', '日职联']
/**
 * Makes 22 sections of uneven length, from 3 to 19 items: A at place 0 gets 3, B gets 3 + 7 = 10,
 * C gets 3 + 14 = 17 and D gets 3 + 21 % 17 = 7. Each item starts with its letter, so its name is
 * unique across the sections, which the selection by name relies on.
 */
const leagues = [...'ABCDEFGHJKLMNPQRSTWXYZ'].map((letter, place) => ({
  title: letter,
  indexTitle: letter,
  items: Array.from({ length: 3 + ((place * 7) % 17) }, (_, index) => `${letter} 联赛 ${index + 1}`),
}))

/**
 * Returns a new list and leaves the old one alone, so React sees a change. With [0, 5], toggling 5
 * gives [0], and toggling 3 gives [0, 5, 3]: new items go to the end, not into sorted order. The
 * comma in `<T,>` keeps the parser from taking it for a JSX tag.
 */
const toggled = <T,>(list: readonly T[], item: T) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item]

const choiceSection: Section = {
  SegmentedControl: {
    use: 'One of two to five choices that are all visible.',
    Example: () => {
      // Both looks share this state, so a choice in one moves the other as well.
      const [period, setPeriod] = useState(periods[0])
      return (['sliding', 'outlined'] as const).map((look) => (
        <SegmentedControl
          key={look}
          look={look}
          label="时段"
          segments={periods}
          value={period}
          onChanged={setPeriod}
          titleBuilder={(name) => name}
        />
      ))
    },
  },
  DropdownMenuOutlineButton: {
    use: 'One of many choices, above a list that they filter.',
    Example: () => {
      // Without a year the button says 全部年份. The callback ignores an undefined choice, so once a
      // year is picked, the example can change it but not clear it.
      const [year, setYear] = useState<number>()
      return (
        <div className={styles.row}>
          <DropdownMenuOutlineButton
            text={year ? `${year} 年` : '全部年份'}
            items={years}
            value={year}
            itemTextBuilder={(year) => `${year} 年`}
            onChanged={(year) => year && setYear(year)}
          />
        </div>
      )
    },
  },
  FilterIconButton: {
    use: 'A button for a bar that opens the filter of a list. It shows whether the filter leaves anything out.',
    Example: () => {
      const [isNarrowed, setIsNarrowed] = useState(true)
      return (
        <FilterIconButton label="筛选" isNarrowed={isNarrowed} onClick={() => setIsNarrowed(!isNarrowed)} />
      )
    },
  },
  OptionFilterWidget: {
    use: 'Several of a few options, in the window below a FilterIconButton.',
    Example: () => {
      // Holds keys of the map of titles, which are the indexes of `cups`: 0 and 2 stand for 英超 and
      // 意甲.
      const [chosen, setChosen] = useState<readonly number[]>([0, 2])
      // The widget sits in the gallery and not in a window, so there is nothing to close when it
      // confirms or closes.
      const stay = () => {}
      return (
        <OptionFilterWidget
          titles={new Map(cups.entries())}
          value={chosen}
          onChanged={setChosen}
          onConfirm={stay}
          onClose={stay}
        />
      )
    },
  },
  TitleRadio: {
    use: 'One of several choices with their names, as native radio buttons.',
    Example: () => {
      // The radios keep no choice of their own: each compares its value with this one through
      // `groupValue`.
      const [period, setPeriod] = useState(periods[0])
      return (
        <div className={styles.row}>
          {periods.map((name) => (
            <TitleRadio key={name} title={name} value={name} groupValue={period} onChanged={setPeriod} />
          ))}
        </div>
      )
    },
  },
  TitleCheckbox: {
    use: 'Yes or no, in a form, a filter or the head of a table.',
    Example: () => {
      // Drives the normal and the compact checkbox together. The third has a fixed value and no
      // callback.
      const [isOn, setIsOn] = useState(true)
      return (
        <div className={styles.row}>
          <TitleCheckbox title="半场" value={isOn} onChanged={setIsOn} />
          <TitleCheckbox title="同主客" value={isOn} onChanged={setIsOn} isCompact />
          <TitleCheckbox title="不可用" value />
        </div>
      )
    },
  },
  Switch: {
    use: 'On or off, at once and without a button to confirm. In a list of settings take SwitchRow.',
    Example: () => {
      const [isOn, setIsOn] = useState(true)
      return (
        <Switch className={styles.row} value={isOn} onChanged={setIsOn}>
          进球提醒
        </Switch>
      )
    },
  },
  OptionButton: {
    use: 'One cell of a grid of options that you lay out yourself.',
    Example: () => {
      // Belongs to the first cell. The second has no `onTap`, which makes it the example of an
      // option that can't be chosen.
      const [isOn, setIsOn] = useState(true)
      return (
        <div className={styles.cells}>
          <OptionButton title="让球" isSelected={isOn} onTap={() => setIsOn(!isOn)} />
          <OptionButton title="不可选" isSelected={false} />
        </div>
      )
    },
  },
  OptionButtonGridWidget: {
    use: 'Several of a few options, in a small filter window.',
    Example: () => {
      // Indexes into `cups`. The 5 is its longest name, so the selected look is also seen on a
      // title that has little room.
      const [selected, setSelected] = useState<readonly number[]>([0, 5])
      return (
        <OptionButtonGridWidget
          titles={cups}
          selectedIndexes={selected}
          onTap={(index) => setSelected(toggled(selected, index))}
        />
      )
    },
  },
  OptionListWidget: {
    use: 'Several of hundreds of options, in sections with an index of initials. Fills a filter’s page.',
    Example: () => {
      // Holds names rather than indexes, because an index would be ambiguous across sections. The
      // initial one exists, as section A has the items 1 to 3.
      const [selected, setSelected] = useState<readonly string[]>(['A 联赛 2'])
      return (
        <div className={styles.screen}>
          <OptionListWidget
            sections={leagues}
            crossAxisCount={3}
            childAspectRatio={2.67}
            itemTitleBuilder={(league) => league}
            itemSelectedBuilder={(league) => selected.includes(league)}
            onItemTap={(league) => setSelected(toggled(selected, league))}
          />
        </div>
      )
    },
  },
  SearchField: {
    use: 'A field for a search. A button clears it.',
    Example: () => {
      const [text, setText] = useState('狼队')
      return (
        <div className={styles.row}>
          <SearchField hint="搜索球队" value={text} onChanged={setText} />
        </div>
      )
    },
  },
  'control.module.css': {
    use: 'The looks of a plain input: a line of text, a box, a switch, a slider.',
    Example: () => {
      const [value, setValue] = useState(40)
      // The radios of one native group share a name. The gallery can mount this example twice, for
      // light and dark, and with a fixed name a choice in one copy would clear the other. `useId`
      // gives each copy its own.
      const radios = useId()
      // The slider is controlled, while the boxes and radios only get a default. Its range is the
      // browser's 0 to 100, so the value serves directly as a percentage: 40 becomes `--value:
      // 40%`, which the stylesheet can use for the track.
      return (
        <>
          <input className={controls.input} placeholder="请输入手机号" aria-label="手机号" />
          <div className={styles.row}>
            <input type="checkbox" className={controls.checkbox} defaultChecked aria-label="同意" />
            <input type="radio" name={radios} className={controls.radio} defaultChecked aria-label="主队" />
            <input type="radio" name={radios} className={controls.radio} aria-label="客队" />
            <input type="checkbox" className={controls.switch} defaultChecked aria-label="红牌提醒" />
          </div>
          <input
            type="range"
            className={controls.slider}
            aria-label="音量"
            value={value}
            style={{ '--value': `${value}%` }}
            onChange={(event) => setValue(event.target.valueAsNumber)}
          />
        </>
      )
    },
  },
}
export default choiceSection
