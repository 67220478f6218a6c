/*
 * Switches between two views under one search field: the earlier keywords while no search is
 * shown, and the results once there is one. `text` is what the field holds and `search` is what
 * the results belong to, so the two may differ while the user types. Submitting the form and
 * tapping an earlier keyword both go through `start`, which also stores the keyword. Emptying the
 * field and going back both go through `type`, which returns to the history.
 */
import { Trash2 } from 'lucide-react'
import { type FormEvent, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useBackHandler } from '#/framework/vq_router2/use_router.ts'
import { searchTexts } from '#/prospect/intl/search_texts.ts'
import { SearchHistory } from '#/prospect/search/search_history.ts'
import { SearchResultWidget } from '#/prospect/search/search_result_widget.tsx'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './prospect_search_page.module.css'

/** Finds articles and authors. Before a search it lists the earlier ones. */
export function ProspectSearchPage() {
  const texts = useTexts(searchTexts)
  const storage = useService(IStorage)
  const input = useRef<HTMLInputElement>(null)
  const [text, setText] = useState('')
  /** The number tells searches apart, because the user may search for the same word again. */
  const [search, setSearch] = useState({ keyword: '', number: 0 })
  // A copy of the stored list for rendering. Writing to the storage doesn't render the page, so
  // whoever changes the one has to set the other.
  const [history, setHistory] = useState(() => SearchHistory.read(storage))

  // Raising the number gives the result widget a new `key`, so it is built afresh even for the
  // same word: "a" as number 1, then "a" as number 2. A pull after the field has changed comes
  // here directly, so its word isn't added to the history.
  const show = (keyword: string) => setSearch(({ number }) => ({ keyword, number: number + 1 }))
  function type(typed: string) {
    setText(typed)
    // Only an emptied field ends the search. While another word is being typed, the old results
    // stay.
    if (!typed) show('')
  }
  function start(keyword: string) {
    // The submit button is disabled without a text, but this also covers a submit that comes some
    // other way.
    if (!keyword) return
    // Needed for a tap on an earlier keyword, where the field is still empty.
    setText(keyword)
    show(keyword)
    SearchHistory.add(storage, keyword)
    // Read back instead of computed here, so the order and the limit are decided in
    // `SearchHistory` alone. It relies on the storage returning the new list right after the
    // write, which nobody awaits.
    setHistory(SearchHistory.read(storage))
    // Closes the phone's keyboard, which would cover the results.
    input.current?.blur()
  }
  function submit(event: FormEvent) {
    // Otherwise the browser would send the form and load the page anew.
    event.preventDefault()
    start(text)
  }
  // Active only while results are shown. From the history, "back" isn't held up and leaves the
  // page.
  useBackHandler(search.keyword !== '', () => type(''))

  return (
    <div className={styles.page}>
      <form className={styles.bar} onSubmit={submit}>
        <BackButton />
        <SearchField ref={input} hasAutoFocus hint={texts.prSearchHint} value={text} onChanged={type} />
        <button type="submit" className={styles.submit} disabled={!text}>
          {texts.prSearchSubmit}
        </button>
      </form>
      <main className={styles.content}>
        {search.keyword ? (
          <SearchResultWidget
            key={search.number}
            keyword={search.keyword}
            onPulled={text === search.keyword ? undefined : () => show(text)}
          />
        ) : (
          <History
            keywords={history}
            onTap={start}
            onClear={() => {
              SearchHistory.clear(storage)
              // The storage was just emptied, so the copy follows without another read.
              setHistory([])
            }}
          />
        )}
      </main>
    </div>
  )
}

interface HistoryProps {
  keywords: readonly string[]
  onTap: (keyword: string) => void
  onClear: () => void
}

/**
 * Shows nothing at all, not even the title, when there are no keywords. The keyword itself serves
 * as the `key`, which works because the stored list has no duplicates.
 */
function History({ keywords, onTap, onClear }: HistoryProps) {
  const texts = useTexts(searchTexts)
  if (keywords.length === 0) return null
  return (
    <section className={styles.history}>
      <header className={styles.historyTitle}>
        <h2>{texts.prSearchRecord}</h2>
        <button type="button" className={styles.icon} aria-label={texts.clearHistory} onClick={onClear}>
          <Trash2 size={18} />
        </button>
      </header>
      <div className={styles.keywords}>
        {keywords.map((keyword) => (
          <button key={keyword} type="button" className={styles.keyword} onClick={() => onTap(keyword)}>
            <bdi>{keyword}</bdi>
          </button>
        ))}
      </div>
    </section>
  )
}
