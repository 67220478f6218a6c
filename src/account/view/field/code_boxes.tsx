import type { Ref } from 'react'
import styles from './code_boxes.module.css'

interface Props {
  ref?: Ref<HTMLInputElement>
  length: number
  value: string
  label: string
  onChanged: (value: string) => void
}

/** An input for a code of digits. Each digit has a box of its own. */
export function CodeBoxes({ ref, length, value, label, onChanged }: Props) {
  return (
    <div className={styles.boxes}>
      {Array.from({ length }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a box is identified by its place.
        <span key={index} className={styles.box} data-next={index === value.length || undefined}>
          {value[index]}
        </span>
      ))}
      <input
        ref={ref}
        className={styles.input}
        type="text"
        inputMode="numeric"
        autoComplete="one-time-code"
        aria-label={label}
        value={value}
        onChange={(event) => onChanged(event.target.value.replace(/\D/g, '').slice(0, length))}
      />
    </div>
  )
}
