/*
 * Switches between two lists under one bar, whose second control depends on the chosen list: a
 * sport toggle for predictions, a checkbox for predictors. The choices are held here and not in
 * the lists, so the sport and the checkbox keep their values while the other list is shown. Each
 * choice is also the `key` of its list, so changing it makes React mount a new list instead of
 * updating the old one.
 */
import { useState } from 'react'
import { ForUsers } from '#/account/view/for_users.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { FollowGuessWidget } from '#/guess/follow/follow_guess_widget.tsx'
import { FollowUserWidget } from '#/guess/follow/follow_user_widget.tsx'
import { followTexts } from '#/guess/intl/follow_texts.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { GuessAdvert } from '#/guess/view/guess_advert.tsx'
import { SportToggle } from '#/guess/view/sport_toggle.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import styles from './follow_page.module.css'

/**
 * The state type of `page` is derived from this array. The conditions below test only for 'guess'
 * and treat any other entry as 'user', so a third entry needs branches of its own.
 */
const pages = ['guess', 'user'] as const

/** The tab 关注 of the game. It shows the predictions of followed predictors, or the predictors themselves. */
export function FollowPage() {
  const texts = useTexts(followTexts)
  const { gusUserListOnlyDisplayTodayHasGuess } = useTexts(rowTexts)
  const [page, setPage] = useState<(typeof pages)[number]>('guess')
  const [sportsType, setSportsType] = useState(SportsType.football)
  // Turned into a string for the `key` of the list, because a React key can't be a boolean:
  // ticking the box changes it from 'false' to 'true'.
  const [hasGuess, setHasGuess] = useState(false)
  return (
    <div className={styles.page}>
      <GuessAdvert />
      <div className={styles.bar}>
        <SegmentedControl
          segments={pages}
          value={page}
          onChanged={setPage}
          titleBuilder={(it) => (it === 'guess' ? texts.gusFollowPageTabGuess : texts.gusFollowPageTabUser)}
          look="outlined"
          className={styles.pages}
        />
        {page === 'guess' ? (
          <SportToggle value={sportsType} onChanged={setSportsType} className={styles.sports} />
        ) : (
          <TitleCheckbox
            title={gusUserListOnlyDisplayTodayHasGuess}
            value={hasGuess}
            onChanged={setHasGuess}
          />
        )}
      </div>
      <ForUsers>
        {page === 'guess' ? (
          <FollowGuessWidget key={sportsType} sportsType={sportsType} />
        ) : (
          <FollowUserWidget key={`${hasGuess}`} hasGuess={hasGuess} />
        )}
      </ForUsers>
    </div>
  )
}
