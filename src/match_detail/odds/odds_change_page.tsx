import { type Key, type ReactNode, useState } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import { type OddsChangeColumns, OddsChangeTable } from '#/match_detail/odds/odds_change_table.tsx'
import { type OddsMatch, OddsMatchHeader } from '#/match_detail/odds/odds_match_header.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './odds_change_page.module.css'

interface Props<K extends Key> {
  title: string
  /** Undefined until it has loaded. The tabs are shown before. */
  match: OddsMatch | undefined
  tabs: readonly (readonly [key: K, title: string])[]
  initialTab: K
  /**
   * The content of a tab, usually `OddsChanges`, otherwise something in a `ChosenView`. A tab keeps its state while
   * others are open.
   */
  children: (key: K) => ReactNode
}

/** A page that shows how the odds on a match have changed, with a tab for each kind of odds. */
export function OddsChangePage<K extends Key>({ title, match, tabs, initialTab, children }: Props<K>) {
  const [tab, setTab] = useState(initialTab)
  const keys = tabs.map(([key]) => key)
  const bar = useTabs(keys, tab, setTab)
  return (
    <PageFrame title={title} className={styles.page}>
      <OddsMatchHeader match={match} />
      <TabBar tabs={bar} className={styles.tabs} titleBuilder={(key) => tabs[keys.indexOf(key)]![1]} />
      <TabPages tabs={bar}>{(key) => <KeepAliveWidget>{children(key)}</KeepAliveWidget>}</TabPages>
    </PageFrame>
  )
}

interface ChangesProps<K, C> {
  bloc: ChosenContent<K, readonly C[]>
  columns: OddsChangeColumns<C>
  /** The control to choose a part of the match. */
  control?: ReactNode
}

const rowHeight = 44

/** The changes of one kind of odds. */
export function OddsChanges<K, C extends OddsChangeModel>({ bloc, columns, control }: ChangesProps<K, C>) {
  const chosen = useSubject(bloc.chosen)
  return (
    <ChosenView control={control}>
      <ContentView key={String(chosen)} bloc={bloc} isRenewed>
        {(changes) => <OddsChangeTable columns={columns} changes={changes} rowHeight={rowHeight} />}
      </ContentView>
    </ChosenView>
  )
}

/** A control above the content that it chooses. The content scrolls by itself. */
export const ChosenView = ({ control, children }: { control?: ReactNode; children: ReactNode }) => (
  <div className={styles.changes}>
    {control && <div className={styles.control}>{control}</div>}
    {children}
  </div>
)
