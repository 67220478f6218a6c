/*
 * Draws one table for each team, home first, and a line of tips below them. The columns are
 * described once, as data: small builders pair the function for a cell with the function for the
 * total under it, and both read the player through the same getter. The titles are joined to the
 * columns by position at the end, so the order of the columns and that of the translated titles
 * must agree.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { basketballStatisticTexts } from '#/match_detail_basketball/intl/basketball_statistic_texts.ts'
import type {
  BasketballMatchDetailNowStatisticModel,
  BasketballMatchDetailNowTeamStatisticModel as Player,
} from '#/match_detail_basketball/statistic/basketball_match_detail_now_statistic_model.ts'
import type { TeamNames } from '#/match_detail_basketball/statistic/use_team_names.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import styles from './basketball_match_now_team_statistic_widget.module.css'

interface Props extends TeamNames {
  model: BasketballMatchDetailNowStatisticModel
}

/** The players' figures, with a total for each team. */
export function BasketballMatchNowTeamStatisticWidget({ model, homeTeamName, awayTeamName }: Props) {
  const { maDeBaMatchNowTeamStatisticTips } = useTexts(basketballStatisticTexts)
  return (
    <>
      <PlayerTable team={homeTeamName} players={model.homePlayers} />
      <PlayerTable team={awayTeamName} players={model.awayPlayers} />
      <p className={styles.tips}>{maDeBaMatchNowTeamStatisticTips}</p>
    </>
  )
}

function PlayerTable({ team, players }: { team: string; players: readonly Player[] }) {
  const texts = useTexts(basketballStatisticTexts)
  // Builds the columns anew only when the team's name or the language's texts change, not for each
  // update of the players.
  const columns = useMemo(() => playerColumns(team, texts), [team, texts])
  return (
    <DataTable
      columns={columns}
      rows={players}
      rowKey={({ playerName }, index) => `${index} ${playerName}`}
      fixedColumns={1}
    />
  )
}

/**
 * Gives 0 for a team without players, so its total row shows zeros.
 */
const sum = (players: readonly Player[], countOf: (player: Player) => number) =>
  players.reduce((all, player) => all + countOf(player), 0)

function playerColumns(
  team: string,
  texts: typeof basketballStatisticTexts.zh_CN,
): readonly Column<Player>[] {
  const text = (cell: (player: Player) => string): Column<Player> => ({ width: 35, cell })
  // A column of numbers with their sum below. The columns made by text have no foot, so nothing is
  // added up for them.
  const count = (countOf: (player: Player) => number): Column<Player> => ({
    width: 35,
    cell: countOf,
    foot: (players) => sum(players, countOf),
  })
  // Made and tried shots in one cell. The total adds each part by itself: 8-15 and 1-2 give 9-17.
  const shots = (made: (player: Player) => number, tried: (player: Player) => number): Column<Player> => ({
    width: 45,
    cell: (player) => `${made(player)}-${tried(player)}`,
    foot: (players) => `${sum(players, made)}-${sum(players, tried)}`,
  })
  // Only these three letters are translated. Another position, such as SF, is shown as the servers
  // sent it.
  const positions: Readonly<Record<string, string>> = {
    G: texts.maDeBaMatchNowStatisticPositionTypeGuard,
    F: texts.maDeBaMatchNowStatisticPositionTypeForward,
    C: texts.maDeBaMatchNowStatisticPositionTypeCenter,
  }
  // The order here must match the titles, which are assigned by index. The points column takes the
  // sum from count and replaces only the cell, to draw it in bold. Minutes have no total.
  const figures: readonly Column<Player>[] = [
    text(({ position }) => positions[position] ?? position),
    { width: 35, cell: ({ minutes }) => minutes },
    { ...count(({ points }) => points), cell: ({ points }) => <b className={styles.points}>{points}</b> },
    shots(
      (it) => it.fieldGoalsMade,
      (it) => it.fieldGoalsAttempted,
    ),
    shots(
      (it) => it.threePointsMade,
      (it) => it.threePointsAttempted,
    ),
    shots(
      (it) => it.freeThrowsMade,
      (it) => it.freeThrowsAttempted,
    ),
    count(({ assists }) => assists),
    count(({ rebounds }) => rebounds),
    count(({ steals }) => steals),
    count(({ blocks }) => blocks),
    count(({ offensiveRebounds }) => offensiveRebounds),
    count(({ defensiveRebounds }) => defensiveRebounds),
    count(({ turnovers }) => turnovers),
    count(({ fouls }) => fouls),
    text(({ plusMinus }) => plusMinus),
  ]
  // The translated titles are one string with commas between them. It must hold a title for each
  // figure but the last, whose title is the same in all languages.
  const titles = [...texts.maDeBaMatchNowStatisticSubTitles.split(','), '+/-']
  // The name column comes first and isn't part of the titles above. Its foot holds the word for
  // the total, and its title is the team's name.
  return [
    {
      title: team,
      width: 110,
      isName: true,
      cell: (player) => <Name player={player} starter={texts.maDeBaMatchNowStatrer} />,
      foot: () => texts.maDeBaMatchNowStatisticTotal,
    },
    ...figures.map((column, index) => ({ ...column, title: titles[index], share: 1 })),
  ]
}

/**
 * The attribute data-playing carries whether the player is on the court to the style sheet. The
 * mark for a starter is drawn only for starters.
 */
const Name = ({ player, starter }: { player: Player; starter: string }) => (
  <>
    <span className={styles.name} data-playing={player.isPlaying}>
      {player.playerName}
    </span>
    {player.isStarter && <b className={styles.starter}>{starter}</b>}
  </>
)
