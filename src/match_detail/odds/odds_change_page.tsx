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
  /** The tabs don't wait for it. */
  match: OddsMatch | undefined
  tabs: readonly (readonly [key: K, title: string])[]
  initialTab: K
  /** What a tab shows, usually `OddsChanges`, else in a `ChosenView`. It stays as it was left. */
  children: (key: K) => ReactNode
}

/** How the odds on a match have moved, a tab for each kind. */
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
  /** Chooses among the parts of the match. */
  control?: ReactNode
}

const rowHeight = 44

/** The changes of one kind of odds. */
export function OddsChanges<K, C extends OddsChangeModel>({ bloc, columns, control }: ChangesProps<K, C>) {
  const chosen = useSubject(bloc.chosen)
  return (
    <ChosenView control={control}>
      <ContentView key={String(chosen)} bloc={bloc}>
        {(changes) => <OddsChangeTable columns={columns} changes={changes} rowHeight={rowHeight} />}
      </ContentView>
    </ChosenView>
  )
}

/** A choice over what it chooses, which scrolls by itself. */
export const ChosenView = ({ control, children }: { control?: ReactNode; children: ReactNode }) => (
  <div className={styles.changes}>
    {control && <div className={styles.control}>{control}</div>}
    {children}
  </div>
)
