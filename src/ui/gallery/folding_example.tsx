/*
 * Lets a person try FoldingPage with tabs of different length and with a media box in different
 * places. All state lives in one component: the tab, the media place, whether the page is folded
 * and whether the input has the focus. FoldingPage reports folding through onFolded and the input
 * reports its focus, and both come back as props that set the title and isTabAlone.
 */
import { useState } from 'react'
import styles from '#/ui/gallery/example.module.css'
import buttons from '#/ui/theme/button.module.css'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

const titles = { events: '直播', lineup: '阵容', chat: '聊天室' }
type Tab = keyof typeof titles
const tabKeys = Object.keys(titles) as Tab[]
const rows = Array.from({ length: 200 }, (_, index) => index + 1)

const places = { none: '无', folding: '随页面', pinned: '固定', fullScreen: '全屏' }
type Place = keyof typeof places
const placeKeys = Object.keys(places) as Place[]

/**
 * A page like that of a match. It has a long tab, a short tab, one that fills the rest of the screen, and a box for a
 * video.
 */
export function FoldingExample() {
  const [tab, setTab] = useState<Tab>('events')
  const tabs = useTabs(tabKeys, tab, setTab)
  const [place, setPlace] = useState<Place>('none')
  const [isFolded, setIsFolded] = useState(false)
  const [isTyping, setIsTyping] = useState(false)
  // Each click moves to the next place, and the remainder leads from the last back to the first:
  // (3 + 1) % 4 is 0, so 'none' follows 'fullScreen'. The same button stands in the bar and in the
  // media box.
  const placeButton = (
    <button
      type="button"
      className={buttons.text}
      onClick={() => setPlace(placeKeys[(placeKeys.indexOf(place) + 1) % placeKeys.length]!)}
    >
      播放：{places[place]}
    </button>
  )
  // The header, the media and mediaPlace all follow from place, so either the scoreboard or the
  // media box is passed on, not both. The score moves into the bar's title while the page is
  // folded.
  return (
    <FoldingPage
      tabs={tabs}
      bar={<AppBar title={isFolded ? '主队 2:1 客队' : '英超'} actions={placeButton} />}
      header={place === 'none' && <h3 className={styles.scoreboard}>主队 2:1 客队</h3>}
      headerClass={styles.folding}
      media={place !== 'none' && <div className={styles.media}>{placeButton}</div>}
      mediaPlace={place === 'none' ? undefined : place}
      tabBar={<TabBar tabs={tabs} titleBuilder={(tab) => titles[tab]} className={styles.tabBar} />}
      isFilling={(tab) => tab === 'chat'}
      isTabAlone={isTyping}
      onFolded={setIsFolded}
    >
      {(tab) =>
        tab === 'events' ? (
          <EasyRefresh onRefresh={() => {}}>
            <VirtualList items={rows} itemKey={(row) => row} estimateHeight={() => 45} hasDividers>
              {(row) => <p className={styles.text}>第 {row} 行</p>}
            </VirtualList>
          </EasyRefresh>
        ) : tab === 'lineup' ? (
          <p className={styles.text}>再短的内容也能收起页头。</p>
        ) : (
          <input
            className={styles.text}
            placeholder="输入时只留下这里"
            onFocus={() => setIsTyping(true)}
            onBlur={() => setIsTyping(false)}
          />
        )
      }
    </FoldingPage>
  )
}
