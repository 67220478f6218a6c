import { Fragment } from 'react'
import type {
  LineupPlayerDetailsModel,
  LineupTeamDetailsModel,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import { PlayerDeeds, PlayerFace, PlayerSigns } from '#/match_detail_football/lineup/player_mark.tsx'
import { playerPage } from '#/match_detail_football/lineup/player_page.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './lineup_formation_widget.module.css'

interface Props {
  homeTeam: LineupTeamDetailsModel
  awayTeam: LineupTeamDetailsModel
}

export const hasFormation = ({ regularPlayers }: LineupTeamDetailsModel): boolean =>
  regularPlayers.some(({ siteY }) => siteY !== undefined)

/** The lines of a team from the goal to the attack. Players without a known place stand in front of the goal. */
function linesOf({ regularPlayers }: LineupTeamDetailsModel): LineupPlayerDetailsModel[][] {
  const lineOf = ({ siteY = 0 }: LineupPlayerDetailsModel) => siteY
  const lines = [...new Set(regularPlayers.map(lineOf))].sort((first, second) => first - second)
  return lines.map((line) =>
    regularPlayers
      .filter((player) => lineOf(player) === line)
      .sort((first, second) => (first.siteX ?? 0) - (second.siteX ?? 0)),
  )
}

/** The starting players of both teams on a pitch. The home team's goal is at the top. */
export const LineupFormationWidget = ({ homeTeam, awayTeam }: Props) => (
  <div className={styles.pitch}>
    <Half lines={linesOf(homeTeam)} />
    <Half lines={linesOf(awayTeam).reverse()} />
  </div>
)

const Half = ({ lines }: { lines: readonly (readonly LineupPlayerDetailsModel[])[] }) => (
  <div className={styles.half}>
    {lines.map((line) => (
      <div key={line[0]!.siteY ?? 0} className={styles.line}>
        {line.map((player, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: players whom the servers don't know share an id.
          <Player key={place} player={player} />
        ))}
      </div>
    ))}
  </div>
)

/** A player's name. Its letters are as small as the longest word needs to fit into a line, down to a readable size. */
function PlayerName({ children }: { children: string }) {
  const words = children.split(/(?<=[·\s-])/)
  return (
    <span className={styles.name} style={{ '--ems': Math.max(1, ...words.map(emsOf)) }}>
      {words.map((word, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a name can repeat a word.
        <Fragment key={place}>
          {word}
          <wbr />
        </Fragment>
      ))}
    </span>
  )
}

function Player({ player }: { player: LineupPlayerDetailsModel }) {
  const page = playerPage(player)
  return (
    <PageLink page={page} className={styles.player!}>
      <span className={styles.mark}>
        <PlayerDeeds player={player} kind="other" className={styles.left} />
        <PlayerFace player={player} />
        <PlayerDeeds player={player} kind="ball" className={styles.right} />
      </span>
      <span className={styles.signs}>
        <PlayerSigns player={player} />
      </span>
      <PlayerName>{player.name}</PlayerName>
    </PageLink>
  )
}
