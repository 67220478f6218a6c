import { CircleX, Search } from 'lucide-react'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import styles from './search_field.module.css'

interface Props {
  hint: string
  value: string
  onChanged: (text: string) => void
  /** Opens the keyboard at once, on a page that the user opens to type here. */
  hasAutoFocus?: boolean
  className?: string
  /** The native field, for example to close the keyboard when the results appear. */
  ref?: Ref<HTMLInputElement>
}

/**
 * A field for a search, with a button that clears it. Put it into a `form` if the search starts with the keyboard's
 * search key. Don't listen for the Enter key, which may only confirm half-typed pinyin.
 */
export function SearchField({ hint, value, onChanged, hasAutoFocus, className = '', ref }: Props) {
  const texts = useTexts(widgetTexts)
  const input = useRef<HTMLInputElement>(null)
  useImperativeHandle(ref, () => input.current!, [])
  return (
    <div className={`${styles.field} ${className}`}>
      <Search size={16} />
      <input
        ref={input}
        type="search"
        enterKeyHint="search"
        // biome-ignore lint/a11y/noAutofocus: to type here is what the page was opened for.
        autoFocus={hasAutoFocus}
        placeholder={hint}
        aria-label={hint}
        value={value}
        onChange={(event) => onChanged(event.target.value)}
      />
      {value && (
        <button
          type="button"
          aria-label={texts.clearText}
          // The cursor stays in the field, so the keyboard stays open for the next word.
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => {
            onChanged('')
            input.current?.focus()
          }}
        >
          <CircleX size={16} />
        </button>
      )}
    </div>
  )
}
