import { useRef } from 'react'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { IndexBar } from '#/ui/view_kit/list/index_bar.tsx'
import { SectionList, type SectionListHandle } from '#/ui/view_kit/list/section_list.tsx'
import styles from './option_list_widget.module.css'

export interface OptionSection<T> {
  /** Stands above the options of the section. */
  title?: string
  /** Stands in the index bar. The bar is shown if any section has such a title. */
  indexTitle?: string
  items: readonly T[]
}

interface Props<T> {
  sections: readonly OptionSection<T>[]
  crossAxisCount: number
  /** The width of an option divided by its height. */
  childAspectRatio: number
  itemTitleBuilder: (option: T) => string
  itemSelectedBuilder: (option: T) => boolean
  onItemTap: (option: T) => void
}

/** The options of a filter, in sections. The list fills its parent. The caller keeps the selection. */
export function OptionListWidget<T>(props: Props<T>) {
  const { sections, crossAxisCount, childAspectRatio, itemTitleBuilder, itemSelectedBuilder, onItemTap } =
    props
  const list = useRef<SectionListHandle>(null)
  const indexItems = sections.flatMap(({ indexTitle }, section) =>
    indexTitle ? [{ title: indexTitle, section }] : [],
  )
  return (
    <div className={styles.options}>
      <div className={styles.scroller} data-headed={sections[0]?.title !== undefined || undefined}>
        <SectionList
          ref={list}
          sections={sections.map(({ title, items }) => ({
            header: title !== undefined && <h3 className={styles.header}>{title}</h3>,
            rows: items,
          }))}
          gridDelegate={{ crossAxisCount, childAspectRatio, spacing: 10 }}
          rowHeight={40}
          rowBuilder={(option) => (
            <OptionButton
              title={itemTitleBuilder(option)}
              isSelected={itemSelectedBuilder(option)}
              onTap={() => onItemTap(option)}
            />
          )}
        />
      </div>
      {indexItems.length > 0 && (
        <IndexBar items={indexItems} onJump={(section) => list.current!.jumpTo(section)} />
      )}
    </div>
  )
}
