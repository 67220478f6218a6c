import type { Comparison } from '#/match_detail/live/comparison_table.tsx'
import {
  VqTechStat_VqKind as Kind,
  type VqTechStat,
  type VqTechStat_VqItem,
  type VqTechStat_VqTeamData,
} from '#/match_detail_football/protos/live_pb.ts'

const important: ReadonlySet<Kind> = new Set([
  Kind.CORNER,
  Kind.HALF_CORNER,
  Kind.YELLOW,
  Kind.SHOOT,
  Kind.TARGET,
  Kind.ATTACK,
  Kind.DANGEROUS_ATTACK,
  Kind.CONTROL_PERCENT,
  Kind.FOULS,
  Kind.KICK_OFF_FIRST,
])

/** One figure of both teams in this match. */
export interface TechStatModel extends Comparison {
  readonly isImportant: boolean
}

const toFigure = (
  { value, text }: Pick<VqTechStat_VqTeamData, 'value' | 'text'> = { value: 0, text: '' },
) => ({
  value,
  text,
})

export const toTechStatModel = ({ kind, name, home, away }: VqTechStat_VqItem): TechStatModel => ({
  name,
  home: toFigure(home),
  away: toFigure(away),
  isImportant: important.has(kind),
})

/** One average figure of both teams in earlier matches, as text. */
export interface TeamFormModel {
  readonly name: string
  readonly last3: readonly [home: string, away: string]
  readonly last10: readonly [home: string, away: string]
}

/** Joins the two lists row by row. Rows whose names differ don't belong together and are left out. */
export const toTeamForm = (last3: VqTechStat, last10: VqTechStat): readonly TeamFormModel[] =>
  last3.itemList.flatMap((item, index) => {
    const other = last10.itemList[index]
    if (other?.name !== item.name) return []
    return { name: item.name, last3: textsOf(item), last10: textsOf(other) }
  })

const textsOf = ({ home, away }: VqTechStat_VqItem) => [home?.text ?? '', away?.text ?? ''] as const
