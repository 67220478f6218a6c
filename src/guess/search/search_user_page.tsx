import { type FormEvent, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { searchTexts } from '#/guess/intl/search_texts.ts'
import { RandomHotUserWidget } from '#/guess/random_hot_user/random_hot_user_widget.tsx'
import { SearchResultWidget } from '#/guess/search/search_result_widget.tsx'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './search_user_page.module.css'

/** Finds predictors by their names. Before a search it offers some. */
export function SearchUserPage() {
  const texts = useTexts(searchTexts)
  const input = useRef<HTMLInputElement>(null)
  const [text, setText] = useState('')
  /** The number tells searches apart, because the user may search for the same name again. */
  const [search, setSearch] = useState({ userName: '', number: 0 })

  function start(event: FormEvent) {
    event.preventDefault()
    setSearch(({ number }) => ({ userName: text, number: number + 1 }))
    // Closes the phone's keyboard, which would cover the results.
    input.current?.blur()
  }
  return (
    <div className={styles.page}>
      <AppBar title={texts.gusSearchUserPageTitle} />
      <form className={styles.bar} onSubmit={start}>
        <SearchField
          ref={input}
          hasAutoFocus
          hint={texts.gusSearchUserTextFieldHint}
          value={text}
          onChanged={setText}
        />
      </form>
      <main className={styles.content}>
        {search.userName ? (
          <SearchResultWidget key={search.number} userName={search.userName} />
        ) : (
          <RandomHotUserWidget sportsType={SportsType.football} />
        )}
      </main>
    </div>
  )
}
