import { useState } from 'react'
import { CustomExpandablePanelList } from '#/ui/view_kit/list/custom_expandable_panel_list.tsx'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { SectionList } from '#/ui/view_kit/list/section_list.tsx'
import styles from './lists.module.css'

const letters = [...'ABCDEFGHJKLMNPQRSTWXYZ']
const leagues = letters.map((letter, place) => ({
  title: letter,
  indexTitle: letter,
  items: Array.from({ length: 3 + ((place * 7) % 17) }, (_, index) => `${letter} 联赛 ${index + 1}`),
}))
const groups = ['A', 'B', 'C', 'D'].map((name) => ({
  header: <h3 className={styles.header}>{name} 组积分</h3>,
  rows: ['1 曼城', '2 国际米兰', '3 拜仁慕尼黑', '4 巴黎圣日耳曼'],
}))

export default function Lists() {
  const [selected, setSelected] = useState(['A 联赛 2'])
  const [open, setOpen] = useState([1])
  const toggle = <T,>(list: T[], item: T) =>
    list.includes(item) ? list.filter((other) => other !== item) : [...list, item]

  return (
    <div className={styles.groups}>
      <div className={styles.screen}>
        <OptionListWidget
          sections={leagues}
          crossAxisCount={4}
          childAspectRatio={2.67}
          itemTitleBuilder={(league) => league}
          itemSelectedBuilder={(league) => selected.includes(league)}
          onItemTap={(league) => setSelected(toggle(selected, league))}
        />
      </div>
      <CustomExpandablePanelList
        items={['历史交锋', '近期战绩', '赛季统计'].map((title, index) => ({
          key: title,
          header: <div className={styles.panelTitle}>{title}</div>,
          body: <p className={styles.panelBody}>主队近 10 场 6 胜 2 平 2 负</p>,
          isExpanded: open.includes(index),
        }))}
        expansionCallback={(index) => setOpen(toggle(open, index))}
      />
      <SectionList sections={groups} rowBuilder={(team) => <p className={styles.team}>{team}</p>} />
    </div>
  )
}
