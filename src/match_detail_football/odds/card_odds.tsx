/*
 * Lays out a bookmaker's card odds as three fixed rows, with the first odds and the latest ones in
 * two columns. Each row is read from the model by the kind in its field names and brought to one
 * common shape. The look chosen for the row goes with it, so both columns write their figures
 * alike.
 */
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { OddsFigures } from '#/match_detail/odds/odds_figures.tsx'
import { type Odds, type OddsLook, plainLineLook, priceLook } from '#/match_detail/odds/odds_look.ts'
import { footballOddsTexts } from '#/match_detail_football/intl/football_odds_texts.ts'
import type {
  PenaltyCardOddsModel,
  PenaltyCardOddsValueModel,
} from '#/match_detail_football/odds/general_odds_model.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

interface Row {
  readonly name: string
  readonly look: OddsLook
  readonly first: Odds
  readonly latest: Odds
}

/** A bookmaker's odds on the number of cards. */
export function CardOdds({ odds }: { odds: PenaltyCardOddsModel }) {
  const texts = useTexts(footballOddsTexts)
  const { maDeOddsSubTitleFirst, maDeOddsSubTitleLive } = useTexts(oddsListTexts)
  const columns = useMemo(
    (): readonly Column<Row>[] => [
      { width: 60, title: texts.maDeFoPenaltyCardCompany, cell: ({ name }) => name },
      { title: maDeOddsSubTitleFirst, cell: ({ look, first }) => <OddsFigures look={look} odds={first} /> },
      {
        title: maDeOddsSubTitleLive,
        cell: ({ look, first, latest }) => <OddsFigures look={look} odds={latest} before={first} />,
      },
    ],
    [texts, maDeOddsSubTitleFirst, maDeOddsSubTitleLive],
  )
  // The kind is a part of the field names: 'Let' reads firstLetOdds and realLetOdds.
  const rowOf = (name: string, kind: 'Standard' | 'Let' | 'Ou'): Row => {
    const look = kind === 'Standard' ? priceLook : plainLineLook
    const [first, latest] = [odds[`first${kind}Odds`], odds[`real${kind}Odds`]]
    return { name, look, first: oddsOf(first, look), latest: oddsOf(latest, look) }
  }
  // The names are also the row keys, so the three texts must differ.
  const rows = [
    rowOf(texts.maDeFoPenaltyCardStandard, 'Standard'),
    rowOf(texts.maDeFoPenaltyCardHandicap, 'Let'),
    rowOf(texts.maDeFoPenaltyCardTotal, 'Ou'),
  ]
  return <DataTable columns={columns} rows={rows} rowKey={({ name }) => name} isRuled />
}

/**
 * Missing odds or figures become 0. The look decides whether the line or the draw odds stand in
 * the middle: with writeLine, a homeOdd of 0.9 and a pankou of 2.5 give 0.9, 2.5 and 0.
 */
const oddsOf = (odds: PenaltyCardOddsValueModel = {}, { writeLine }: OddsLook): Odds => ({
  home: odds.homeOdd ?? 0,
  middle: (writeLine ? odds.pankou : odds.drawOdd) ?? 0,
  away: odds.awayOdd ?? 0,
})
