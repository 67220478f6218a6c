/*
 * Shows the view kit's buttons and controls in their various states. Three pieces of state are
 * shared between samples, so that one tap moves several of them and shows that each follows the
 * value it is given. Samples without a handler stand for the unavailable form of a control. The
 * slow buttons all run the same two-second wait.
 */
import { useState } from 'react'
import { wait } from '#/framework/vq/wait.ts'
import { BounceButton } from '#/ui/view_kit/button/bounce_button.tsx'
import { ProgressButton } from '#/ui/view_kit/button/progress_button.tsx'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { OptionButtonGridWidget } from '#/ui/view_kit/control/option_button_grid_widget.tsx'
import { RegionItem, RegionItemWithSwitch } from '#/ui/view_kit/control/region_item.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { TitleRadio } from '#/ui/view_kit/control/title_radio.tsx'
import styles from './components.module.css'

const periods = ['全场', '半场', '加时']
/**
 * The selection below stores positions in this array, so a new order here changes which leagues
 * start out selected.
 */
const leagues = ['英超', '西甲', '意甲', '德甲', '法甲', '亚洲冠军联赛精英赛', '中超', '日职联']

export default function Controls() {
  // Feeds both status buttons, two checkboxes and the switch at the end. The status buttons get
  // opposite values, so one of the two is highlighted at any time.
  const [isOn, setIsOn] = useState(true)
  // Shared by the three radios and both segmented controls. It holds the text of a period, not its
  // position.
  const [period, setPeriod] = useState('全场')
  // Positions in `leagues`: 0 and 5 select 英超 and 亚洲冠军联赛精英赛. The order is that of the taps, not of
  // the grid.
  const [selected, setSelected] = useState([0, 5])
  // Builds a new array, as React ignores a state update that passes the same object. From [0, 5],
  // a tap on 5 gives [0], and then a tap on 2 gives [0, 2].
  const toggle = (index: number) =>
    setSelected(selected.includes(index) ? selected.filter((other) => other !== index) : [...selected, index])
  // Returns the promise instead of dropping it, so that the button that calls this can tell when
  // the work ends.
  const work = () => wait(2000)

  return (
    <div className={styles.groups}>
      <div className={styles.group}>
        <ProgressButton onPressed={work}>登录</ProgressButton>
        <ProgressButton type="outlined" onPressed={work}>
          保存
        </ProgressButton>
        <ProgressButton type="text">不可用</ProgressButton>
      </div>
      <div className={styles.row}>
        <StatusButton title="+ 关注" isHighlighted={isOn} minWidth={60} onTap={() => setIsOn(!isOn)} />
        <StatusButton title="已关注" isHighlighted={!isOn} minWidth={60} onTap={() => setIsOn(!isOn)} />
        <BounceButton onTap={() => {}}>👏 加油</BounceButton>
      </div>
      <div className={styles.row}>
        <TitleCheckbox title="半场" value={isOn} onChanged={setIsOn} />
        <TitleCheckbox title="同主客" value={isOn} onChanged={setIsOn} isCompact />
        <TitleCheckbox title="不可用" value />
        {periods.map((name) => (
          <TitleRadio
            key={name}
            title={name}
            value={name}
            groupValue={period}
            onChanged={setPeriod}
            activeColor="var(--green1-color)"
          />
        ))}
      </div>
      <div className={styles.row}>
        {(['sliding', 'outlined'] as const).map((look) => (
          <SegmentedControl
            key={look}
            look={look}
            label="时段"
            segments={periods}
            value={period}
            onChanged={setPeriod}
            titleBuilder={(name) => name}
          />
        ))}
      </div>
      <OptionButtonGridWidget titles={leagues} selectedIndexes={selected} onTap={toggle} />
      <div className={styles.row}>
        <OptionButton title="不可选" isSelected={false} />
      </div>
      <div>
        <RegionItem title="语言" info="简体中文" onClick={() => {}} />
        <RegionItem title="版本" info="1.0.0" />
        <RegionItemWithSwitch title="进球提醒" value={isOn} onChanged={setIsOn} color="var(--region-color)" />
      </div>
    </div>
  )
}
