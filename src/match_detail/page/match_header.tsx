import { useEffect, useEffectEvent, useRef } from 'react'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ListedScoreboard } from '#/match_detail/header/listed_scoreboard.tsx'
import type { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { MediaButtons } from '#/match_detail/page/media_buttons.tsx'
import styles from './match_header.module.css'

interface Props<Header> {
  sport: MatchSport<Header>
  matchId: number
  header: ValueSubject<Header>
  bloc: MatchDetailHeaderBloc<Header>
  /** Called at first, and whenever the header has been folded away to its last line or comes back. */
  onGone: (isGone: boolean) => void
}

/** The header that unfolds below the bar. Until the match has loaded, it is about as high as it will be. */
export function MatchHeader<Header>({ sport, matchId, header: headers, bloc, onGone }: Props<Header>) {
  const header = useSubject(headers)
  const lastLine = useRef<HTMLSpanElement>(null)
  const tellGone = useEffectEvent((isGone: boolean) => onGone(isGone))
  useEffect(() => {
    const watch = new IntersectionObserver((entries) => tellGone(!entries.at(-1)!.isIntersecting))
    watch.observe(lastLine.current!)
    return () => watch.disconnect()
  }, [])
  const { Scoreboard } = sport
  return (
    <div className={styles.header}>
      {header === undefined ? (
        <ListedScoreboard sport={sport} matchId={matchId} />
      ) : (
        <>
          <Scoreboard header={header} />
          <MediaButtons titles={sport.mediaTitles()} bloc={bloc} />
        </>
      )}
      <span ref={lastLine} className={styles.lastLine} />
    </div>
  )
}
