import { useState } from 'react'
import { MultipageContainer, type MultipageContainerStyle } from '#/ui/view_kit/list/multipage_container.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './tabs.module.css'

const few = ['全部', '进行中', '收藏']
const many = ['聊天室', '直播', '阵容', '分析', '指数', '前瞻', '情报', '会员']

export default function TabsSection() {
  return (
    <div className={styles.groups}>
      <TabbedPages names={few} />
      <TabbedPages names={many} align="start" />
      <Pages look="arcIndicator" />
      <Pages look="largen" />
    </div>
  )
}

function TabbedPages({ names, align }: { names: string[]; align?: 'start' }) {
  const [name, setName] = useState(names[0]!)
  const tabs = useTabs(names, name, setName)
  return (
    <div className={styles.screen}>
      <TabBar tabs={tabs} titleBuilder={(name) => name} align={align} />
      <TabPages tabs={tabs}>{(name) => <p className={styles.page}>{name}</p>}</TabPages>
    </div>
  )
}

function Pages({ look }: { look: MultipageContainerStyle }) {
  const [sport, setSport] = useState('足球')
  return (
    <div className={styles.screen}>
      <MultipageContainer
        look={look}
        pages={['足球', '篮球']}
        value={sport}
        onTap={setSport}
        titleBuilder={(sport) => sport}
      >
        {(sport) => <p className={styles.page}>{sport}</p>}
      </MultipageContainer>
    </div>
  )
}
