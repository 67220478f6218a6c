import { useLayoutEffect, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import type { PlayerMatchLeagueModel } from '#/match_database_football/player/player_matches.ts'
import { scrollAfterTap } from '#/ui/view_kit/list/scroll_after_tap.ts'
import styles from './league_chips.module.css'

interface Props {
  leagues: readonly PlayerMatchLeagueModel[]
  /** Undefined if all leagues are selected. */
  selected: number | undefined
  onChosen: (leagueId: number | undefined) => void
}

/** A row of buttons that selects one of a player's leagues, or all of them. */
export function LeagueChips({ leagues, selected, onChosen }: Props) {
  const { maDaFoPlayerAll } = useTexts(footballPlayerTexts)
  const bar = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when another chip is selected.
  useLayoutEffect(() => {
    const { offsetLeft, offsetWidth } = bar.current!.querySelector<HTMLElement>('[aria-pressed="true"]')!
    const left = offsetLeft + (offsetWidth - bar.current!.clientWidth) / 2
    return scrollAfterTap(bar.current!, left)
  }, [selected])
  const chip = (name: string, leagueId?: number) => (
    <button
      key={leagueId}
      type="button"
      className={styles.chip}
      aria-pressed={leagueId === selected}
      onClick={() => onChosen(leagueId)}
    >
      {name}
    </button>
  )
  return (
    <div ref={bar} className={styles.bar}>
      {chip(maDaFoPlayerAll)}
      {leagues.map(({ leagueId, leagueShortName }) => chip(leagueShortName, leagueId))}
    </div>
  )
}
