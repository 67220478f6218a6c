/*
 * Lists chosen players of both teams in two columns, home on the left side of the markup and away
 * after it. The caller passes a function that picks players from a team, and `hasAny` takes the
 * same function to tell beforehand whether there is anything to list. Players keep the order in
 * which the function returns them.
 */
import type { ReactNode } from 'react'
import type {
  LineupDetailsModel,
  LineupPlayerDetailsModel,
  LineupTeamDetailsModel,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import { PlayerDeeds, PlayerFace, PlayerSigns } from '#/match_detail_football/lineup/player_mark.tsx'
import { playerPage } from '#/match_detail_football/lineup/player_page.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './player_columns.module.css'

/** Selects some of a team's players. */
export type PlayersOf = (team: LineupTeamDetailsModel) => readonly LineupPlayerDetailsModel[]

/**
 * True if either team has a player in the selection, so one column can still be empty.
 */
export const hasAny = ({ homeTeam, awayTeam }: LineupDetailsModel, playersOf: PlayersOf): boolean =>
  playersOf(homeTeam).length + playersOf(awayTeam).length > 0

interface Props {
  lineup: LineupDetailsModel
  playersOf: PlayersOf
  /** Shown above a team's players. */
  head?: (team: LineupTeamDetailsModel) => ReactNode
}

/** The selected players of both teams, side by side. */
export function PlayerColumns({ lineup: { homeTeam, awayTeam }, playersOf, head }: Props) {
  // `head` is called as a plain function and not rendered as a component, so hooks inside it run
  // as part of `PlayerColumns`. It therefore has to stay given, or stay absent, as long as the
  // columns are mounted.
  const column = (team: LineupTeamDetailsModel) => (
    <div className={styles.column}>
      {head?.(team)}
      {playersOf(team).map((player, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: players whom the servers don't know share an id.
        <PlayerRow key={place} player={player} />
      ))}
    </div>
  )
  return (
    <div className={styles.columns}>
      {column(homeTeam)}
      {column(awayTeam)}
    </div>
  )
}

function PlayerRow({ player }: { player: LineupPlayerDetailsModel }) {
  // Players whom the servers don't know have no page, and a tap on their row does nothing.
  const page = playerPage(player)
  return (
    <PageLink page={page} className={styles.player!}>
      <PlayerFace player={player} />
      <span className={styles.about}>
        {player.name}
        {player.injuryReason && <span className={styles.reason}>{player.injuryReason}</span>}
        <span className={styles.signs}>
          <PlayerSigns player={player} />
          <PlayerDeeds player={player} />
        </span>
      </span>
    </PageLink>
  )
}
