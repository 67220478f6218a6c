import { memo } from 'react'
import { useLanguage } from '#/core/contract/use_language.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { oddsChange } from '#/match/helper/odds_change.ts'
import type { OddsModel, ScheduleOddsModel } from '#/match/model/odds_model.ts'
import type { OddsSource } from '#/match_score/odds/odds_service.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { fittingSize } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './odds_lines.module.css'

/** How a sport shows odds. All its rows must get the same object, or they would be drawn again needlessly. */
export interface OddsLinesLook {
  /** The kinds of odds that a source offers, in the order in which they are shown. */
  typesOf(source: OddsSource): readonly OddsType[]
  /** The text for the line of a bet. */
  handicapText(type: OddsType, handicap: number, language: LanguageType): string
  /** The page that shows how the odds have moved, if there is one. */
  pageOf(matchId: number, type: OddsType, companyId: number): RouterPage | undefined
}

interface Props {
  look: OddsLinesLook
  matchId: number
  odds?: ScheduleOddsModel
  /** The odds before the latest change. */
  oldOdds?: ScheduleOddsModel
  source?: OddsSource
  isVerticalMode: boolean
  /** Shown instead of odds on which no more bets are taken. */
  closedText?: string
}

/**
 * The odds of a match, with three cells for each kind. For a few seconds a cell shows that its value has just risen or
 * fallen.
 */
export const OddsLines = memo(function OddsLines(props: Props) {
  const { look, matchId, odds, oldOdds, source, isVerticalMode, closedText } = props
  const language = useLanguage()
  const lines = odds && source && look.typesOf(source).flatMap((type) => oddsOf(odds, type) ?? [])
  if (!lines?.length) return null
  return (
    <span className={isVerticalMode ? styles.column : styles.line} data-odds>
      {lines.map((model) => {
        const { oddsType } = model
        const page = look.pageOf(matchId, oddsType, source!.companyId)
        return (
          <button
            key={oddsType}
            type="button"
            className={styles.kind}
            disabled={!page}
            onClick={(event) => {
              event.stopPropagation()
              void router.navigate(page!)
            }}
          >
            {model.isClosed ? (
              <span className={styles.closed}>{closedText}</span>
            ) : (
              <Cells
                model={model}
                old={oldOdds && oddsOf(oldOdds, oddsType)}
                handicapText={(handicap) => look.handicapText(oddsType, handicap, language)}
                room={isVerticalMode ? inColumn : lines.length > 2 ? inFullLine : inLine}
              />
            )}
          </button>
        )
      })}
    </span>
  )
})

/**
 * The widths of the cells in the style sheet, in pixels: for a price, for a price beside the name of a line, and for
 * that name.
 */
const inLine = { price: 34, besideName: 29, name: 41 }
const inFullLine = { price: 32, besideName: 28, name: 40 }
const inColumn = { price: 38, besideName: 38, name: 46 }
const normalSize = 12

const oddsOf = ({ oddsList }: ScheduleOddsModel, type: OddsType): OddsModel | undefined =>
  oddsList.find(({ oddsType }) => oddsType === type)

interface CellsProps {
  model: OddsModel
  old: OddsModel | undefined
  handicapText: (handicap: number) => string
  room: typeof inLine
}

function Cells({ model, old, handicapText, room }: CellsProps) {
  const { oddsType, firstOdds, drawOdds, handicap, secondOdds, isJc, isBd } = model
  const isLottery = isJc || isBd
  const hasName = drawOdds === undefined && handicap !== undefined
  const price = hasName && !isLottery ? room.besideName : room.price
  return (
    <>
      {isLottery && handicap !== undefined && (
        <span
          className={styles.badge}
          data-give={handicap > 0 || undefined}
          data-moved={oddsChange(handicap, old?.handicap)}
        >
          {handicap > 0 && '+'}
          {Number(handicap.toFixed(2))}
        </span>
      )}
      <Cell now={firstOdds} before={old?.firstOdds} width={price} />
      {hasName ? (
        <Cell
          now={handicap}
          before={old?.handicap}
          text={handicapText(handicap)}
          type={isLottery ? undefined : oddsType}
          width={isLottery ? room.price : room.name}
        />
      ) : (
        <Cell now={drawOdds} before={old?.drawOdds} width={price} />
      )}
      <Cell now={secondOdds} before={old?.secondOdds} width={price} />
    </>
  )
}

interface CellProps {
  now: number | undefined
  before: number | undefined
  text?: string
  /** Sets the colour for the name of a line. */
  type?: OddsType
  width: number
}

function Cell({ now, before, text = now?.toFixed(2) ?? '-', type, width }: CellProps) {
  const size = fittingSize(text, width, normalSize)
  const isSmall = size < normalSize
  return (
    <span
      className={styles.cell}
      data-type={type && OddsType[type]}
      data-moved={oddsChange(now, before)}
      style={isSmall ? { fontSize: `${size / normalSize}em` } : undefined}
    >
      {text.includes('*') && <span className={styles.star}>*</span>}
      {text.replace('*', '')}
    </span>
  )
}
