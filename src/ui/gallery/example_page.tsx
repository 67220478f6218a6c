/*
 * Shows a page of three tabs, each with its own list fed by its own paging bloc. The data is made
 * up in the bloc: one tab fills over three pages, one is empty and one fails. The tab key ties the
 * parts together, since it picks the title, the list and the bloc's answer.
 */
import { useState } from 'react'
import { Paging } from '#/framework/vq/paging.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { wait } from '#/framework/vq/wait.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import styles from '#/ui/gallery/example.module.css'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

const titles = { all: '全部', followed: '关注', offline: '断网' }
type Tab = keyof typeof titles
/**
 * Object.keys keeps the order of the titles, and that order is handed to the tabs.
 */
const tabKeys = Object.keys(titles) as Tab[]

const pageSize = 20
const pageCount = 3

/** The content of the page. A real bloc gets a service here and asks it for the data. */
export class ExampleBloc extends RxPagingBloc<number> {
  private readonly tab: Tab

  constructor(tab: Tab) {
    super()
    this.tab = tab
  }

  protected async getPagingData(pageIndex = 1): Promise<Paging<number>> {
    await wait(1000)
    if (this.tab === 'offline') throw new Failure({ message: '网络连接失败，请稍后再试' })
    if (this.tab === 'followed') return new Paging<number>([])
    // Page 1 holds 1 to 20 and page 2 holds 21 to 40. No number comes twice, so a round can serve
    // as its own key in the list.
    const rounds = Array.from({ length: pageSize }, (_, index) => (pageIndex - 1) * pageSize + index + 1)
    // Page 3 gives no next index, so the list ends after 60 rounds.
    return new Paging(rounds, pageIndex < pageCount ? pageIndex + 1 : undefined)
  }
}

/** A page with the usual parts: a bar, tabs, and lists that load, may be empty and may fail. */
export function ExamplePage() {
  const [tab, setTab] = useState<Tab>('all')
  const tabs = useTabs(tabKeys, tab, setTab)
  return (
    <div className={styles.page}>
      <AppBar title="赛程" />
      <TabBar tabs={tabs} titleBuilder={(tab) => titles[tab]} />
      <TabPages tabs={tabs}>{(tab) => <Rounds tab={tab} />}</TabPages>
    </div>
  )
}

function Rounds({ tab }: { tab: Tab }) {
  const bloc = useBloc(() => new ExampleBloc(tab))
  return (
    <PagingView bloc={bloc}>
      {(rounds) => (
        <VirtualList items={rounds} itemKey={(round) => round} estimateHeight={() => 45} hasDividers>
          {(round) => <p className={styles.text}>第 {round} 轮</p>}
        </VirtualList>
      )}
    </PagingView>
  )
}
