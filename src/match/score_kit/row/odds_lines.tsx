/*
 * Draws the odds of one match as a row or column of buttons, one for each kind of odds. The kinds
 * and their order come from the odds source; each is looked up in the current odds and again in
 * the old ones. Both values go to `Cell`, which compares them and marks a rise or fall. Nothing is
 * remembered here, so a mark stays for as long as the caller passes old odds that differ from the
 * current ones.
 */
import type { OddsModel, ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { MatchRow } from '#/match/score_kit/row/match_row.ts'
import { OddsType } from '#/match/type/odds_type.ts'
import styles from './odds_lines.module.css'

interface Props {
  row: Pick<MatchRow, 'odds' | 'oldOdds' | 'oddsSource'>
  isVerticalMode: boolean
  /** The name of the line that a bet is on. */
  handicapText: (model: OddsModel) => string
  /** Said of odds on which no more bets are taken. */
  closedText?: string
  onTap?: (type: OddsType) => void
}

/** The odds of a match, each kind in three cells, which show for a while whether they have just risen or fallen. */
export function OddsLines({ row, isVerticalMode, handicapText, closedText, onTap }: Props) {
  const { odds, oldOdds, oddsSource } = row
  // Looks up and filters in one pass: a kind without odds becomes an empty array, which `flatMap`
  // drops. With three kinds in the source and odds for two of them, two lines remain. Without a
  // source `lines` is undefined, which the next check treats like an empty list.
  const lines = oddsSource?.oddsTypeList.flatMap((type) => oddsOf(odds, type) ?? [])
  if (!lines?.length) return null
  return (
    <div className={isVerticalMode ? styles.column : styles.line}>
      {lines.map((model) => {
        const old = oddsOf(oldOdds, model.oddsType)
        const { oddsType, firstOdds, drawOdds, handicap, secondOdds, isClosed } = model
        // Decides what the middle cell shows: the draw odds, or else the handicap. The check is
        // for undefined, so draw odds of 0 would still count as a draw.
        const hasDraw = drawOdds !== undefined
        const isLottery = model.isJc || model.isBd
        return (
          <button
            key={oddsType}
            type="button"
            className={styles.kind}
            disabled={!onTap}
            onClick={(event) => {
              // Keeps the tap from bubbling up to a row around it that has a tap handler of its
              // own.
              event.stopPropagation()
              onTap?.(oddsType)
            }}
          >
            {isClosed ? (
              <span className={styles.closed}>{closedText}</span>
            ) : (
              <>
                {isLottery && handicap !== undefined && (
                  <span className={styles.badge} data-give={handicap > 0 || undefined}>
                    {handicap > 0 && '+'}
                    {Number(handicap.toFixed(2))}
                  </span>
                )}
                <Cell now={firstOdds} before={old?.firstOdds} />
                {hasDraw && <Cell now={drawOdds} before={old?.drawOdds} />}
                {!hasDraw && (
                  <Cell
                    now={handicap}
                    before={old?.handicap}
                    text={handicap === undefined ? undefined : handicapText(model)}
                    type={isLottery ? undefined : oddsType}
                  />
                )}
                <Cell now={secondOdds} before={old?.secondOdds} />
              </>
            )}
          </button>
        )
      })}
    </div>
  )
}

/**
 * Takes undefined odds as well, so a match without old odds simply yields no earlier value for any
 * cell.
 */
const oddsOf = (odds: ScheduleOddsModel | undefined, type: OddsType): OddsModel | undefined =>
  odds?.oddsList.find(({ oddsType }) => oddsType === type)

interface CellProps {
  now: number | undefined
  before: number | undefined
  text?: string
  /** Colours the name of a line. */
  type?: OddsType
}

/**
 * The default for `text` also applies when undefined is passed, as the handicap cell does without
 * a handicap. So 1.9 is shown as "1.90" and a missing number as "-".
 */
function Cell({ now, before, text = now?.toFixed(2) ?? '-', type }: CellProps) {
  // Needs both values: 1.85 before and 1.9 now gives "up", while odds that appear for the first
  // time are not marked.
  const isMoved = now !== undefined && before !== undefined && now !== before
  return (
    <span
      className={styles.cell}
      data-type={type === undefined ? undefined : OddsType[type]}
      data-moved={isMoved ? (now > before ? 'up' : 'down') : undefined}
      data-long={text.length > 4 || undefined}
    >
      {text.includes('*') && <span className={styles.star}>*</span>}
      {text.replace('*', '')}
    </span>
  )
}
