import { Search } from 'lucide-react'
import { useState } from 'react'
import styles from './search_widget.module.css'

interface Props {
  hintText: string
  /** Hears the text as it was typed, never an empty one. */
  onSubmitted: (text: string) => void
}

/** Searches when the keyboard's search key is pressed. */
export function SearchWidget({ hintText, onSubmitted }: Props) {
  const [text, setText] = useState('')
  return (
    <form
      className={styles.box}
      onSubmit={(event) => {
        event.preventDefault()
        if (text) onSubmitted(text)
      }}
    >
      <input
        type="search"
        enterKeyHint="search"
        className={styles.text}
        placeholder={hintText}
        aria-label={hintText}
        value={text}
        onChange={(event) => setText(event.target.value)}
      />
      <Search size={18} />
    </form>
  )
}
