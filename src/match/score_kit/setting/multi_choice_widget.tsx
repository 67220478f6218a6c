/*
 * Renders a titled sheet with one labelled switch for each item. It holds no values itself: a tap
 * reports the opposite of the current value, and the switch moves once the caller renders again
 * with the new one.
 */
import { useId } from 'react'
import controls from '#/ui/theme/control.module.css'
import styles from './multi_choice_widget.module.css'

/**
 * The text also serves as the React key, so two items of one sheet must not share a text.
 */
export interface MultiChoiceItem {
  readonly text: string
  readonly value: boolean
  readonly onChanged: (value: boolean) => void
}

/** A sheet of switches: the content of `showModalPopup` with a radius of 10. */
export function MultiChoiceWidget({ title, items }: { title: string; items: readonly MultiChoiceItem[] }) {
  // Links the section to its heading for screen readers; a generated id stays unique even with two
  // sheets on the page.
  const titleId = useId()
  return (
    <section className={styles.sheet} aria-labelledby={titleId}>
      <h2 id={titleId} className={styles.title}>
        {title}
      </h2>
      {items.map(({ text, value, onChanged }) => (
        <label key={text} className={styles.choice}>
          <span className={styles.text}>{text}</span>
          <input
            type="checkbox"
            role="switch"
            aria-checked={value}
            className={controls.switch}
            checked={value}
            onChange={() => onChanged(!value)}
          />
        </label>
      ))}
    </section>
  )
}
