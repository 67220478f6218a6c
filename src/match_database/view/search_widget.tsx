import { useState } from 'react'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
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
      className={styles.form}
      onSubmit={(event) => {
        event.preventDefault()
        if (text) onSubmitted(text)
      }}
    >
      <SearchField className={styles.field} hint={hintText} value={text} onChanged={setText} />
    </form>
  )
}
