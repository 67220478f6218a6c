/*
 * Draws the figures of two teams side by side, with a control to switch between the whole match
 * and its periods. The widget keeps only the kind of the chosen section in state and looks that
 * section up again in the sections it gets on each draw, so new figures show up without touching
 * the choice. The chosen section's items go to Period, which splits them into timeouts and fouls
 * above and a comparison table below.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { type Comparison, ComparisonTable } from '#/match_detail/live/comparison_table.tsx'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { basketballSectionTexts } from '#/match_detail_basketball/intl/basketball_section_texts.ts'
import { basketballStatisticTexts } from '#/match_detail_basketball/intl/basketball_statistic_texts.ts'
import {
  type BasketballMatchNowTechItemModel,
  BasketballMatchNowTechKind,
  type BasketballMatchNowTechSectionItemModel,
  BasketballMatchNowTechSectionKind,
  type BasketballMatchNowTechTeamDataModel,
} from '#/match_detail_basketball/statistic/basketball_match_now_tech_model.ts'
import type { TeamNames } from '#/match_detail_basketball/statistic/use_team_names.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import styles from './basketball_match_detail_now_team_data_widget.module.css'

const { CUR_TIMEOUT, CUR_FOULS } = BasketballMatchNowTechKind
const { All, Fst, Snd, Trd, Fth, Ot } = BasketballMatchNowTechSectionKind

/**
 * Must have a key for each section kind that can reach the control, since the title is looked up
 * by kind.
 */
const titleKeys = {
  [All]: 'maDebaNowTechSectionKindAll',
  [Fst]: 'maDebaNowTechSectionKindFirst',
  [Snd]: 'maDebaNowTechSectionKindSecond',
  [Trd]: 'maDebaNowTechSectionKindThird',
  [Fth]: 'maDebaNowTechSectionKindFourth',
  [Ot]: 'maDebaNowTechSectionKindOverTime',
} as const

interface Props extends TeamNames {
  sections: readonly BasketballMatchNowTechSectionItemModel[]
}

/** The figures of both teams, in the whole match or in one of its periods. */
export function BasketballMatchDetailNowTeamDataWidget({ sections, ...names }: Props) {
  const texts = useTexts(basketballStatisticTexts)
  const { maDeBaNowStatisticTitle } = useTexts(basketballSectionTexts)
  // Keeps the kind rather than the section, because a live update may bring new section objects.
  // The initial value is read on the first draw only.
  const [chosen, setChosen] = useState(sections[0]?.kind)
  // Falls back to the first section if the chosen kind has gone. The state isn't reset, so the old
  // choice applies again should that kind return.
  const shown = sections.find(({ kind }) => kind === chosen) ?? sections[0]
  if (!shown) return null
  return (
    <>
      {sections.length > 1 && (
        <SegmentedControl
          look="outlined"
          className={styles.periods}
          label={maDeBaNowStatisticTitle}
          segments={sections.map(({ kind }) => kind)}
          titleBuilder={(kind) => texts[titleKeys[kind]]}
          value={shown.kind}
          onChanged={setChosen}
        />
      )}
      <Period items={shown.items} {...names} />
    </>
  )
}

interface PeriodProps extends TeamNames {
  items: readonly BasketballMatchNowTechItemModel[]
}

function Period({ items, homeTeamName, awayTeamName }: PeriodProps) {
  // Puts timeouts before fouls whatever their order in the items. A missing kind becomes an empty
  // array, which flatMap drops, so nothing is drawn for it.
  const counts = [CUR_TIMEOUT, CUR_FOULS].flatMap((kind) => items.find((item) => item.kind === kind) ?? [])
  // Leaves out the two kinds shown above, or they would appear twice.
  const rows = items.filter(({ kind }) => kind !== CUR_TIMEOUT && kind !== CUR_FOULS)
  return (
    <>
      <div className={styles.teams}>
        <span>{homeTeamName}</span>
        <span>{awayTeamName}</span>
      </div>
      {counts.length > 0 && (
        <div className={styles.counts}>
          {(['home', 'away'] as const).flatMap((side) =>
            counts.map((item) => (
              <span key={`${side} ${item.kind}`} className={styles.count}>
                <b>{item[side].text}</b>
                {item.name}
              </span>
            )),
          )}
        </div>
      )}
      <ComparisonTable rows={rows.map(toComparison)} />
    </>
  )
}

/** Converts a row. A row that stays the same object isn't drawn again. */
const toComparison = convertOnce(
  ({ name, home, away }: BasketballMatchNowTechItemModel): Comparison => ({
    name,
    home: toFigure(home),
    away: toFigure(away),
  }),
)

/**
 * A text of 9 with an optional text of 50% becomes 9(50%). A missing or empty optional text adds
 * no brackets.
 */
const toFigure = ({ value, text, optionalText }: BasketballMatchNowTechTeamDataModel) => ({
  value,
  text: optionalText ? `${text}(${optionalText})` : text,
})
