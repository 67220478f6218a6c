/*
 * Draws a titled sheet with one switch per item. It keeps no state, so the caller has to store
 * what the user changes and pass the new `value` back.
 */
import { useId } from 'react'
import { Switch } from '#/ui/view_kit/control/switch.tsx'
import styles from './multi_choice_widget.module.css'

interface MultiChoiceItem {
  /**
   * Also the React key of the switch, so no two items of a sheet may have the same text.
   */
  readonly text: string
  readonly value: boolean
  readonly onChanged: (value: boolean) => void
}

/** A sheet with switches. Show it with `showModalPopup` and a `borderRadius` of 10. */
export function MultiChoiceWidget({ title, items }: { title: string; items: readonly MultiChoiceItem[] }) {
  const titleId = useId()
  return (
    <section className={styles.sheet} aria-labelledby={titleId}>
      <h2 id={titleId} className={styles.title}>
        {title}
      </h2>
      {items.map(({ text, value, onChanged }) => (
        <Switch key={text} className={styles.choice} value={value} onChanged={onChanged}>
          <span className={styles.text}>{text}</span>
        </Switch>
      ))}
    </section>
  )
}
