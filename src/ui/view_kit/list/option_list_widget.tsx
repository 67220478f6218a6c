import { useRef } from 'react'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { IndexBar } from '#/ui/view_kit/list/index_bar.tsx'
import { SectionList, type SectionListHandle } from '#/ui/view_kit/list/section_list.tsx'
import styles from './option_list_widget.module.css'

export interface OptionSection<T> {
  /** Stands above its options. */
  title?: string
  /** Stands in the index bar, which is there when any section has one. */
  indexTitle?: string
  items: readonly T[]
}

interface Props<T> {
  sections: readonly OptionSection<T>[]
  crossAxisCount: number
  /** Width over height of an option. */
  childAspectRatio: number
  itemTitleBuilder: (option: T) => string
  itemSelectedBuilder: (option: T) => boolean
  onItemTap: (option: T) => void
}

/** Fills its parent with the options of a filter. The caller decides what a tap selects. */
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
