import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import { footballPlayerTexts } from '#/match_database_football/intl/football_player_texts.ts'
import { CellGrid } from '#/match_database_football/player/cell_grid.tsx'
import { PlayerBloc } from '#/match_database_football/player/player_bloc.ts'
import { PlayerInfoSectionWidget } from '#/match_database_football/player/player_info_section_widget.tsx'
import {
  getPlayerYearTechStatsList,
  type PlayerAttackStatsModel,
  type PlayerDefendStatsModel,
  type PlayerNormalStatsModel,
  type PlayerYearTechStatsModel,
} from '#/match_database_football/player/player_stats.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './play_stats_widget.module.css'

/** The tab with a player's figures for one season, or for all seasons together. */
export function PlayStatsWidget({ playerId }: { playerId: number }) {
  const bloc = useBloc((it) => new PlayerBloc(it, playerId, getPlayerYearTechStatsList))
  const isEmpty = useSubject(bloc.content)?.length === 0
  return (
    <ContentView bloc={bloc} isFixed isEmpty={isEmpty}>
      {(seasons) => <Stats seasons={seasons} />}
    </ContentView>
  )
}

/** The figures of each cell, in the order of the labels. A cell may have two figures. */
const normalCells: readonly (readonly (keyof PlayerNormalStatsModel)[])[] = [
  ['startingCount', 'goalFisrt'],
  ['benchCount', 'goalBackup'],
  ['goalPenalty'],
  ['redCards', 'yellowCards'],
  ['offside'],
  ['enter', 'miss'],
  ['bestPlayer'],
  ['points'],
]
const attackCells: readonly (readonly (keyof PlayerAttackStatsModel)[])[] = [
  ['shoot', 'onTarget'],
  ['pass', 'passWon'],
  ['assist'],
  ['keyPass'],
  ['longBallsWon'],
  ['throughBallWon'],
  ['dribblesWon'],
  ['wasFouled'],
]
const defendCells: readonly (readonly (keyof PlayerDefendStatsModel)[])[] = [
  ['fouled'],
  ['interce', 'shotsBlocked'],
  ['stealBall'],
  ['turnOver'],
  ['tackles'],
  ['offsideProv'],
  ['aerialWon'],
  ['clearances', 'clearancesWon'],
]

function Stats({ seasons }: { seasons: readonly PlayerYearTechStatsModel[] }) {
  const texts = useTexts(footballPlayerTexts)
  /** Undefined for all seasons together. */
  const [selected, setSelected] = useState<string>()
  // Some players have no figures for all seasons together.
  const shown = seasons.find(({ year }) => year === selected) ?? seasons[0]!
  const { normal, attack, defend } = shown
  return (
    <div className={styles.sections}>
      <PlayerInfoSectionWidget
        title={texts.maDaFoPlayerStatsSectionNormalData}
        action={
          <DropDownButton
            options={seasons}
            selected={shown}
            titleOf={({ year }) => year ?? texts.maDaFoPlayerAll}
            onChosen={({ year }) => setSelected(year)}
          />
        }
      >
        <Figures labels={texts.maDaFoPlayerStatsLabelsNormal} cells={normalCells} figures={normal} />
      </PlayerInfoSectionWidget>
      {attack && (
        <PlayerInfoSectionWidget title={texts.maDaFoPlayerStatsSectionAttackData}>
          <Figures labels={texts.maDaFoPlayerStatsLabelsAttack} cells={attackCells} figures={attack} />
        </PlayerInfoSectionWidget>
      )}
      {defend && (
        <PlayerInfoSectionWidget title={texts.maDaFoPlayerStatsSectionDefendData}>
          <Figures labels={texts.maDaFoPlayerStatsLabelsDefend} cells={defendCells} figures={defend} />
        </PlayerInfoSectionWidget>
      )}
    </div>
  )
}

interface FiguresProps<K extends string> {
  labels: string
  cells: readonly (readonly K[])[]
  figures: { readonly [Name in K]?: number }
}

function Figures<K extends string>({ labels, cells, figures }: FiguresProps<K>) {
  const heads = labels.split(',')
  return (
    <CellGrid
      columns={4}
      cellHeight={56}
      cells={cells.map((names, index) => ({
        value: names.map((name) => figureText(figures[name])).join('/'),
        note: heads[index],
      }))}
    />
  )
}

const figureText = (figure: number | undefined) => {
  if (figure === undefined) return '-'
  return Number.isInteger(figure) ? `${figure}` : DoubleExt.formatFromFractionDigits(figure)
}
