/*
 * Shows the view kit's table, lists and folding cards with made-up data. The data is built once,
 * when the module loads, so the items keep their identity between renders. The two long lists
 * stand inside an element that scrolls, while the cards get their open state from the Example
 * around them and report taps through a callback.
 */
import { useState } from 'react'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import { CustomExpandablePanel } from '#/ui/view_kit/list/custom_expandable_panel.tsx'
import { CustomExpandablePanelList } from '#/ui/view_kit/list/custom_expandable_panel_list.tsx'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { SectionList } from '#/ui/view_kit/list/section_list.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

/**
 * The numbers 1 to 1000 are unique, so each can serve as its own key in the list below.
 */
const rounds = Array.from({ length: 1000 }, (_, index) => index + 1)
/**
 * Spreading the string gives one group per letter. The groups share the same four rows, so the
 * text of a row is unique within its section but not in the whole list.
 */
const groups = [...'ABCDEFGH'].map((name) => ({
  header: <h3 className={styles.header}>{name} 组积分</h3>,
  rows: ['1 曼城', '2 国际米兰', '3 拜仁慕尼黑', '4 巴黎圣日耳曼'],
}))

/**
 * The formula gives figures from 0 to 22 that look mixed but are the same on every load. For the
 * second player and the fifth column it is (7 + 20) % 23 = 4.
 */
const players = ['张三', '李四', 'Konstantinos Papadopoulos'].map((name, index) => ({
  name,
  figures: Array.from({ length: 12 }, (_, column) => (index * 7 + column * 5) % 23),
}))
/**
 * The string is split into twelve titles of one character, one for each entry in `figures`. Both
 * lengths must change together, since a title too many would read past the end of the array.
 */
const playerColumns: Column<(typeof players)[number]>[] = [
  { title: '主队', width: 110, isName: true, cell: ({ name }) => name, foot: () => '总计' },
  ...[...'得投三罚助板断盖攻防失犯'].map((title, column) => ({
    title,
    width: 35,
    share: 1,
    cell: ({ figures }: (typeof players)[number]) => figures[column],
    // Adds up this column over all rows. For the second column that is 5 + 12 + 19 = 36. The sum
    // starts at 0, so a table without rows shows 0 and doesn't throw.
    foot: (rows: typeof players) => rows.reduce((all, { figures }) => all + figures[column]!, 0),
  })),
]

const listSection: Section = {
  DataTable: {
    use: 'A table. The first columns can stay in place while the others scroll, and a tap on a title can sort the rows.',
    // `fixedColumns` counts from the left, so the column with the names has to stay first in
    // `playerColumns`.
    Example: () => (
      <DataTable columns={playerColumns} rows={players} rowKey={({ name }) => name} fixedColumns={1} />
    ),
  },
  VirtualList: {
    use: 'For every long list. Only the rows near the screen are built. It can stand in any scrolling element. `keepsPlace` is for lists that also load earlier rows.',
    Example: () => (
      <div className={styles.scrolling}>
        <VirtualList items={rounds} itemKey={(round) => round} estimateHeight={() => 45} hasDividers>
          {(round) => <p className={styles.text}>第 {round} 轮</p>}
        </VirtualList>
      </div>
    ),
  },
  SectionList: {
    use: 'A long list in sections whose headers stay on top, or a grid of cells.',
    Example: () => (
      <div className={styles.scrolling}>
        <SectionList sections={groups} rowBuilder={(team) => <p className={styles.text}>{team}</p>} />
      </div>
    ),
  },
  CustomExpandablePanelList: {
    use: 'The parts of a page as cards that fold, with other views such as adverts in between.',
    Example: () => {
      // Position of the open card, or -1 if all are folded. As there is room for one position
      // only, opening a card folds the one before: from 1, opening the third card sets 2, and
      // folding that one sets -1.
      const [open, setOpen] = useState(1)
      return (
        <CustomExpandablePanelList
          items={['历史交锋', '近期战绩', '赛季统计'].map((title, index) => ({
            key: title,
            header: <p className={styles.text}>{title}</p>,
            body: <p className={styles.text}>主队近 10 场 6 胜 2 平 2 负</p>,
            isExpanded: open === index,
          }))}
          expansionCallback={(index, isExpanded) => setOpen(isExpanded ? index : -1)}
        />
      )
    },
  },
  CustomExpandablePanel: {
    use: 'A single card that folds.',
    Example: () => {
      // The setter is the callback itself, so the card's new state arrives as the first argument.
      // The list above passes the position first and needs a function of its own.
      const [isOpen, setIsOpen] = useState(false)
      return (
        <CustomExpandablePanel
          header={<p className={styles.text}>伤停</p>}
          isExpanded={isOpen}
          expansionCallback={setIsOpen}
        >
          <p className={styles.text}>两名后卫</p>
        </CustomExpandablePanel>
      )
    },
  },
}
export default listSection
