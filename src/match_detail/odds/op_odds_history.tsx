/*
 * Describes the columns for one bookmaker's price changes and leaves the drawing to
 * `OddsChangeTable`. The price columns follow the places of `look`, and the return rate, the Kelly
 * figures and the time come after them.
 */
import { format } from 'date-fns'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { type OddsChangeColumns, OddsChangeTable } from '#/match_detail/odds/odds_change_table.tsx'
import { figuresOf, type OddsLook } from '#/match_detail/odds/odds_look.ts'
import type { OpOddsDetailModel } from '#/match_detail/odds/op_odds_model.ts'
import styles from './op_odds_history.module.css'

interface Props {
  changes: readonly OpOddsDetailModel[]
  look: OddsLook
}

/** How the prices of one bookmaker have changed, and what they were worth compared with those of the others. */
export function OpOddsHistory({ changes, look }: Props) {
  const { maDeOpOddsDetailSubTitles } = useTexts(oddsListTexts)
  // The same object is passed on until the titles or `look` change. A caller that makes a new
  // `look` on each render loses this.
  const columns = useMemo((): OddsChangeColumns<OpOddsDetailModel> => {
    // One text holds all six titles, split at the commas, so each translation must keep their
    // number and order.
    const [home = '', middle = '', away = '', returnRate, kelly, time = ''] =
      maDeOpOddsDetailSubTitles.split(',')
    const titles = { home, middle, away }
    return {
      look,
      titles: look.places.map((place) => titles[place]),
      after: [
        {
          title: returnRate,
          share: 1.3,
          cell: (change) => <span className={styles.returnRate}>{change.returnRate.toFixed(2)}</span>,
        },
        {
          title: kelly,
          share: look.places.length,
          // This single column holds a figure for each place, so its share grows with the number
          // of places.
          cell: (change) => <KellyFigures change={change} look={look} />,
        },
        {
          title: time,
          width: 40,
          cell: (change) => (
            <span className={styles.time}>
              {format(change.time, 'MM-dd')}
              <br />
              {format(change.time, 'HH:mm')}
            </span>
          ),
        },
      ],
    }
  }, [maDeOpOddsDetailSubTitles, look])
  return <OddsChangeTable columns={columns} changes={changes} rowHeight={35} />
}

/**
 * The mark goes by the raw number and not by the text: 1 is marked, but 0.996 isn't, however it is
 * rounded for display.
 */
const KellyFigures = ({ change, look }: { change: OpOddsDetailModel; look: OddsLook }) => {
  const kelly = { home: change.kellyHome, middle: change.kellyDraw, away: change.kellyAway }
  return (
    <span className={styles.kelly}>
      {figuresOf(kelly, look).map(({ place, text }) => (
        <span key={place} data-high={kelly[place] >= 1}>
          {text}
        </span>
      ))}
    </span>
  )
}
