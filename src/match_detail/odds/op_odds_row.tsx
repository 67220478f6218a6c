/*
 * Draws one row of the list, a name beside one or two lines of prices. The filter decides the
 * lines: `live` drops the opening prices, `first` drops the latest, and any other value shows
 * both. The same row serves bookmakers and the lines that sum them up, and the presence of
 * `company` tells them apart.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import type { BookmakerOdds } from '#/match_detail/odds/bookmaker_odds.ts'
import { figuresOf, latestOf, type Odds, type OddsLook, openingOf } from '#/match_detail/odds/odds_look.ts'
import type { OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'
import { OpOddsFilterType } from '#/match_detail/type/op_odds_types.ts'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './op_odds_row.module.css'

export interface OpOddsLine {
  readonly key: number | string
  readonly name: string
  /**
   * Both lines of prices are read from this one object, through `openingOf` and `latestOf`.
   */
  readonly odds: BookmakerOdds
  /** Undefined for a line that sums up the list. */
  readonly company?: OpOddsModel
}

/** The height in pixels of one line of prices. A row has one line for the opening prices and one for the latest. */
export const lineHeight = 28

interface Props {
  line: OpOddsLine
  isEven: boolean
  look: OddsLook
  /** Which prices are shown. */
  filter: OpOddsFilterType
  /**
   * Never called for a line that sums up the list, since such a row gets no click handler.
   */
  onTap: (company: OpOddsModel) => void
}

/**
 * A bookmaker that is both main and an exchange gets only the main badge. The name is a real
 * button so that the keyboard can reach it, and its click bubbles up to the row.
 */
export function OpOddsRow({ line: { name, odds, company }, isEven, look, filter, onTap }: Props) {
  const texts = useTexts(oddsListTexts)
  return (
    <div className={styles.row} data-even={isEven} onClick={company && (() => onTap(company))}>
      {company ? (
        // The button has no handler of its own: the tap reaches the row.
        <button type="button" className={styles.name}>
          <span className={styles.text}>{name}</span>
          {company.isMain ? (
            <small className={styles.badge}>{texts.maDeOddsIsMain}</small>
          ) : (
            company.isExchange && (
              <small className={styles.badge} data-exchange>
                {texts.maDeOddsIsExchange}
              </small>
            )
          )}
        </button>
      ) : (
        <span className={styles.name}>{fitted(name)}</span>
      )}
      <div>
        {filter !== OpOddsFilterType.live && (
          <Prices title={texts.maDeOddsSubTitleFirst} look={look} odds={openingOf(odds)} />
        )}
        {filter !== OpOddsFilterType.first && (
          <Prices
            title={texts.maDeOddsSubTitleLive}
            look={look}
            odds={latestOf(odds)}
            before={openingOf(odds)}
          />
        )}
      </div>
    </div>
  )
}

/**
 * `before` is given only for the latest prices, which are compared with the opening ones. The
 * opening line has nothing to be compared with.
 */
interface PricesProps {
  title: string
  look: OddsLook
  odds: Odds
  before?: Odds
}

/**
 * `figuresOf` supplies the text and the `moved` mark of each price, so this only lays them out.
 * With three places, `--prices` is 3 and three prices follow the title.
 */
const Prices = ({ title, look, odds, before }: PricesProps) => (
  <div className={styles.line} style={{ '--prices': look.places.length }}>
    <span className={styles.title}>{title}</span>
    {figuresOf(odds, look, before).map(({ place, text, moved }) => (
      <span key={place} className={styles.price} data-moved={moved}>
        {text}
      </span>
    ))}
  </div>
)
