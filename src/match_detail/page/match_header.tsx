import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ListedScoreboard } from '#/match_detail/header/listed_match.tsx'
import type { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { MediaButtons } from '#/match_detail/page/media_buttons.tsx'
import styles from './match_header.module.css'

interface Props<Header> {
  sport: MatchSport<Header>
  matchId: number
  header: ValueSubject<Header>
  bloc: MatchDetailHeaderBloc<Header>
}

/** The header that unfolds below the bar. Until the match has loaded, it is about as high as it will be. */
export function MatchHeader<Header>({ sport, matchId, header: headers, bloc }: Props<Header>) {
  const header = useSubject(headers)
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
    </div>
  )
}
