import { useState } from 'react'
import styles from '#/ui/gallery/example.module.css'
import { FoldingExample } from '#/ui/gallery/folding_example.tsx'
import type { Section } from '#/ui/gallery/section.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { TabPane } from '#/ui/view_kit/folding_page/tab_pane.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { MultipageContainer } from '#/ui/view_kit/list/multipage_container.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'

const few = ['全部', '进行中', '收藏']
const many = ['聊天室', '直播', '阵容', '分析', '指数', '前瞻', '情报', '会员']
const sports = ['足球', '篮球']

const tabSection: Section = {
  TabBar: {
    use: 'The titles of tabs. useTabs connects them with TabPages, which can stand anywhere on the page.',
    Example: () => {
      const [name, setName] = useState(many[0]!)
      return <TabBar tabs={useTabs(many, name, setName)} titleBuilder={(name) => name} align="start" />
    },
  },
  TabPages: {
    use: 'Pages to swipe, below their TabBar. Only the chosen page and its neighbours are built.',
    Example: () => {
      const [name, setName] = useState(few[0]!)
      const tabs = useTabs(few, name, setName)
      return (
        <div className={styles.screen}>
          <TabBar tabs={tabs} titleBuilder={(name) => name} />
          <TabPages tabs={tabs}>{(name) => <p className={styles.text}>{name}</p>}</TabPages>
        </div>
      )
    },
  },
  FoldingPage: {
    use: 'Tabs under a header that folds away while they are scrolled. An animation or a video can run in between.',
    Example: () => (
      <div className={styles.phone}>
        <FoldingExample />
      </div>
    ),
  },
  KeepAliveWidget: {
    use: 'Keeps a tab page or a list row mounted, so that it doesn’t lose what was typed or scrolled in it.',
    Example: () => {
      const [name, setName] = useState(few[0]!)
      const tabs = useTabs(few, name, setName)
      return (
        <div className={styles.screen}>
          <TabBar tabs={tabs} titleBuilder={(name) => name} />
          <TabPages tabs={tabs}>
            {(name) => (
              <KeepAliveWidget>
                <input className={styles.text} placeholder={`${name}：写点什么，再换一页`} />
              </KeepAliveWidget>
            )}
          </TabPages>
        </div>
      )
    },
  },
  MultipageContainer: {
    use: 'Two or three whole pages. Their titles stand at the place of the bar’s title, like the sports in the score lists.',
    Example: () => (
      <>
        <SportPages look="arcIndicator" />
        <SportPages look="largen" />
      </>
    ),
  },
  LazyIndexedStack: {
    use: 'Pages that can’t be swiped, because something else chooses among them. Each keeps its state.',
    Example: () => {
      const [sport, setSport] = useState(sports[0]!)
      return (
        <div className={styles.screen}>
          <LazyIndexedStack pages={sports} value={sport}>
            {(shown) => (
              <button
                type="button"
                className={styles.text}
                onClick={() => setSport(sports.find((sport) => sport !== shown)!)}
              >
                {shown}（点按换页）
              </button>
            )}
          </LazyIndexedStack>
        </div>
      )
    },
  },
  TabPane: {
    use: 'Several views that take turns in one tab of a FoldingPage, below a bar to choose among them. The bar stays in sight.',
    Example: () => {
      const [shown, choose] = useState(sports[0]!)
      const bar = (
        <SegmentedControl
          segments={sports}
          value={shown}
          onChanged={choose}
          titleBuilder={(sport) => sport}
        />
      )
      return (
        <div className={styles.screen}>
          <LazyIndexedStack pages={sports} value={shown}>
            {(sport) => (
              <TabPane bar={bar} isShown={sport === shown}>
                <p className={styles.text}>{sport}</p>
              </TabPane>
            )}
          </LazyIndexedStack>
        </div>
      )
    },
  },
}
export default tabSection

function SportPages({ look }: { look: 'arcIndicator' | 'largen' }) {
  const [sport, setSport] = useState(sports[0]!)
  return (
    <div className={styles.screen}>
      <MultipageContainer
        look={look}
        pages={sports}
        value={sport}
        onTap={setSport}
        titleBuilder={(sport) => sport}
      >
        {(sport) => <p className={styles.underBar}>{sport}</p>}
      </MultipageContainer>
    </div>
  )
}
