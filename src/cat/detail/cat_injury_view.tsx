/*
 * Shows the block's first entry as a summary, if it has one, and below it the injured players
 * split by team. The two team headings come first in the markup and the two lists after them, both
 * in the order home, away.
 */
import { CatBlockContent } from '#/cat/detail/cat_block_content.tsx'
import { TeamRow } from '#/cat/detail/team_row.tsx'
import type { CatBlockModel, MatchModel } from '#/cat/model/cat_models.ts'
import styles from './cat_injury_view.module.css'

/** The players of both teams who can't play, and why. */
export function CatInjuryView({ match, block }: { match: MatchModel; block: CatBlockModel }) {
  const [summary] = block.contents
  // Home first, then away, to match the headings. A team without injuries gives an empty list, so
  // there are two lists in any case.
  const sides = [true, false].map((isHome) => block.injuries.filter((player) => player.isHome === isHome))
  // The longer list decides where the dividers end. With 3 home players and 1 away player, home
  // rows 0 and 1 and away row 0 are divided, home row 2 is not. The rows turn false into undefined
  // because React would otherwise write the attribute with the value false.
  const longest = Math.max(...sides.map((players) => players.length))
  return (
    <>
      {summary && (
        <div className={styles.summary}>
          <CatBlockContent entry={summary} />
        </div>
      )}
      <div className={styles.teams}>
        <TeamRow name={match.homeTeam} flag={match.homeTeamFlag} />
        <TeamRow name={match.awayTeam} flag={match.awayTeamFlag} />
        {sides.map((players, side) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: there are always these two.
          <ul key={side} className={styles.players}>
            {players.map(({ playerName, position, reason, intro }, index) => (
              <li key={playerName} className={styles.player} data-divided={index < longest - 1 || undefined}>
                <p>
                  <b>{playerName}</b>
                  {position}
                </p>
                <p>
                  <span className={styles.reason}>{reason}</span>
                  <b>{intro}</b>
                </p>
              </li>
            ))}
          </ul>
        ))}
      </div>
    </>
  )
}
