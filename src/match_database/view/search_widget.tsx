import { Search } from 'lucide-react'
import { useState } from 'react'
import styles from './search_widget.module.css'

interface Props {
  hintText: string
  /** Called with the text as the user typed it. Never called with an empty text. */
  onSubmitted: (text: string) => void
}

/** The search field. It searches when the user presses the search key of the keyboard. */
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
