import type { Key, ReactNode } from 'react'
import { CustomExpandablePanel } from '#/ui/view_kit/list/custom_expandable_panel.tsx'
import styles from './custom_expandable_panel_list.module.css'

export interface PanelItem {
  key: Key
  header: ReactNode
  body: ReactNode
  isExpanded: boolean
}

/** A view that isn't a panel and stands between the panels. */
export interface ViewItem {
  key: Key
  view: ReactNode
  /**
   * False while there is nothing to see, as in an advert that is still loading. The view is built, but makes no gap
   * between the panels.
   */
  isVisible?: boolean
}

interface Props {
  items: readonly (PanelItem | ViewItem)[]
  /** `panelIndex` counts only panels, not the other views. */
  expansionCallback: (panelIndex: number, isExpanded: boolean) => void
  /** See `CustomExpandablePanel`. */
  isHeaderTapped?: boolean
}

const isPanel = (item?: PanelItem | ViewItem): item is PanelItem => item !== undefined && 'body' in item
const isFolded = (item?: PanelItem | ViewItem) => isPanel(item) && !item.isExpanded

/** A list of panels. There is a gap between an open panel and a folded one. */
export function CustomExpandablePanelList({ items, expansionCallback, isHeaderTapped }: Props) {
  const visible = items.filter((item) => isPanel(item) || item.isVisible !== false)
  const panels = items.filter(isPanel)
  return (
    <div className={styles.list}>
      {items.map((item) => {
        const place = visible.indexOf(item)
        const isOpen = isPanel(item) && item.isExpanded
        return (
          <div
            key={item.key}
            className={styles.item}
            data-divided={place > 0 || undefined}
            data-gap-above={(isOpen && isFolded(visible[place - 1])) || undefined}
            data-gap-below={(isOpen && isFolded(visible[place + 1])) || undefined}
          >
            {isPanel(item) ? (
              <CustomExpandablePanel
                header={item.header}
                isExpanded={item.isExpanded}
                isHeaderTapped={isHeaderTapped}
                expansionCallback={(isExpanded) => expansionCallback(panels.indexOf(item), isExpanded)}
              >
                {item.body}
              </CustomExpandablePanel>
            ) : (
              item.view
            )}
          </div>
        )
      })}
    </div>
  )
}
