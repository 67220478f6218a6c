/*
 * Shows a grid of league buttons under a header with a clear button, and optionally a button to
 * show more or less. It keeps no state: selection and expansion come in as props, and each tap
 * goes back to the parent through a callback.
 */
import { ChevronsDown, ChevronsUp, Sparkles } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match/score_kit/intl/match_score_texts.ts'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import styles from './today_hot_leagues_widget.module.css'

interface Props {
  /**
   * All of these are rendered, whatever `isExpanded` says, so the parent has to pass a shorter
   * list while collapsed.
   */
  leagueNames: readonly string[]
  isExpandable: boolean
  isExpanded: boolean
  /**
   * Receives the state wanted next, not the current one.
   */
  onExpandChanged: (isExpanded: boolean) => void
  /**
   * Leagues are known here only by their position in `leagueNames`. The parent must resolve an
   * index against the same list in the same order.
   */
  isLeagueSelected: (index: number) => boolean
  onLeagueTap: (index: number) => void
  onClearSelection: () => void
}

/** Today's hot leagues, to be picked with one tap. */
export function TodayHotLeaguesWidget(props: Props) {
  const { leagueNames, isExpandable, isExpanded, onExpandChanged, isLeagueSelected, onLeagueTap } = props
  const texts = useTexts(matchScoreTexts)
  return (
    <section className={styles.leagues}>
      <header className={styles.header}>
        <Sparkles size={16} className={styles.icon} />
        <h2 className={styles.title}>{texts.maScCustomLeagueTodayHot}</h2>
        <button type="button" className={styles.clear} onClick={props.onClearSelection}>
          {texts.maScClearSelection}
        </button>
      </header>
      <div className={styles.grid}>
        {leagueNames.map((name, index) => (
          <OptionButton
            // biome-ignore lint/suspicious/noArrayIndexKey: two leagues may have the same short name.
            key={index}
            title={name}
            isSelected={isLeagueSelected(index)}
            onTap={() => onLeagueTap(index)}
          />
        ))}
      </div>
      {isExpandable && (
        <button type="button" className={styles.more} onClick={() => onExpandChanged(!isExpanded)}>
          {isExpanded ? texts.maScCustomLeagueSeeLess : texts.maScCustomLeagueSeeMore}
          {isExpanded ? <ChevronsUp size={12} /> : <ChevronsDown size={12} />}
        </button>
      )}
    </section>
  )
}
