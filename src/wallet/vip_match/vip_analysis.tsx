/*
 * Lays out the unlocked analysis of a match as a column of cards, with the benefits of the
 * membership at the end. The main component takes the parts of the loaded detail, decides for each
 * whether it has anything to show, and wraps it in a card with its own route. The small components
 * below only draw what they are given. Nothing here loads or keeps state, so a new detail simply
 * draws everything again.
 */
import { ArrowDown, ArrowUp, Lightbulb, TriangleAlert } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { percentText } from '#/core/text/number_text.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { vipMatchTexts } from '#/wallet/intl/vip_match_texts.ts'
import { MemberBenefits } from '#/wallet/vip_match/benefits.tsx'
import { FeeExperts } from '#/wallet/vip_match/fee_experts.tsx'
import { VipCard } from '#/wallet/vip_match/vip_card.tsx'
import type {
  DataChangeModel,
  ExtremeWarningModel,
  GmmModelDataModel,
  StatDataModel,
  VipMatchDetailModel,
} from '#/wallet/vip_match/vip_match_models.ts'
import styles from './vip_analysis.module.css'

interface Props {
  detail: VipMatchDetailModel
  sportsType: SportsType
}

/** The members' analysis of a match. A card is only shown if it has data. */
export function VipAnalysis({ detail, sportsType }: Props) {
  const texts = useTexts(vipMatchTexts)
  // `routes` collects what is left of the data, mainly the four routes that the cards open. A part
  // that gets a card of its own should be named before it.
  const { predictData, gmmModelData, extremeWarning, dataAnomaly, ...routes } = detail.data
  // Either side's odds or a result is enough for the card. A result without odds therefore stands
  // below three rows of 0%.
  const { homeOdds, guestOdds, result } = gmmModelData
  // Both texts are compared with undefined, not tested for being empty. An empty warning from the
  // server still brings up the card, with its title and no lines.
  const { warning, tips } = extremeWarning
  return (
    <div className={styles.tab}>
      <FeeExperts detail={detail} sportsType={sportsType} />
      {predictData.length > 0 && (
        <VipCard title={texts.meMatchVipPredict} route={routes.predictDataMoreRoute}>
          <PredictionSplits stats={predictData} />
        </VipCard>
      )}
      {(homeOdds || guestOdds || result !== undefined) && (
        <VipCard title={texts.meMatchVipGmm} route={routes.gmmModelDataMoreRoute}>
          <GmmRates model={gmmModelData} />
        </VipCard>
      )}
      {(warning !== undefined || tips !== undefined) && (
        <VipCard title={texts.meMatchVipWarning} route={routes.extremeWarningMoreRoute}>
          <Warning warning={extremeWarning} />
        </VipCard>
      )}
      {dataAnomaly[0]?.records && (
        <VipCard title={texts.meMatchVipDataAnomaly} route={routes.dataAnomalyMoreRoute}>
          <OddsChanges changes={dataAnomaly} />
        </VipCard>
      )}
      <MemberBenefits />
    </div>
  )
}

function PredictionSplits({ stats }: { stats: readonly StatDataModel[] }) {
  const texts = useTexts(vipMatchTexts)
  // The coloured part of the ring is the away side's share of the votes: with 3 home and 1 away
  // votes, `--away` is 1 / 4 = 0.25. Without votes the part is left out, because 0 / 0 would give
  // NaN.
  return (
    <div className={styles.splits}>
      {stats.map(({ goal, hTxt, hCount, gTxt, gCount }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two entries may be the same, and their order never changes.
        <div key={index} className={styles.split}>
          <span className={styles.home}>
            <i>{hTxt}</i>
            {texts.meMatchVipPersonUnit(hCount)}
          </span>
          <span className={styles.ring}>
            {hCount + gCount > 0 && <i style={{ '--away': gCount / (hCount + gCount) }} />}
            <FittingText>{`${goal}`}</FittingText>
          </span>
          <span className={styles.away}>
            <i>{gTxt}</i>
            {texts.meMatchVipPersonUnit(gCount)}
          </span>
        </div>
      ))}
    </div>
  )
}

function GmmRates({ model: { homeOdds, guestOdds, result } }: { model: GmmModelDataModel }) {
  const texts = useTexts(vipMatchTexts)
  // Each row pairs a title with the name of the member to read from both sides' odds. `as const`
  // keeps these names as literal types, so that they can index the odds.
  const rates = [
    [texts.meMatchVipGmmGoalRate, 'goalOdds'],
    [texts.meMatchVipGmmLossRate, 'lossOdds'],
    [texts.meMatchVipGmmBigRate, 'bigOdds'],
  ] as const
  return (
    <>
      {rates.map(([title, rate]) => {
        // A side without odds counts as 0. A home rate of 0.456 is written as 46%, while its bar
        // gets the unrounded 0.456 as `--share`.
        const [home, away] = [homeOdds?.[rate] ?? 0, guestOdds?.[rate] ?? 0]
        return (
          <div key={rate} className={styles.rate}>
            <p>
              <b>{percentText(home)}</b>
              {title}
              <b>{percentText(away)}</b>
            </p>
            <i style={{ '--share': home }} />
            <i style={{ '--share': away }} />
          </div>
        )
      })}
      {result && <p className={styles.bad}>{result}</p>}
    </>
  )
}

/**
 * An empty text is falsy and draws no line, so either line can stand without the other.
 */
const Warning = ({ warning: { warning, tips } }: { warning: ExtremeWarningModel }) => (
  <>
    {warning && (
      <p className={styles.bad}>
        <TriangleAlert size={14} />
        {warning}
      </p>
    )}
    {tips && (
      <p className={styles.told}>
        <Lightbulb size={14} />
        {tips}
      </p>
    )}
  </>
)

/**
 * The one kind that counts as a rise. Any other number is drawn as a fall.
 */
const risen = 1

/**
 * The card around these rows depends on the first entry alone: if that one has no records, no row
 * is drawn, even if later entries have some.
 */
const OddsChanges = ({ changes }: { changes: readonly DataChangeModel[] }) =>
  changes.map(({ records }, index) => {
    // An entry without records or without a kind is passed over, since no arrow would fit it. The
    // kind 0 is kept, because only undefined is tested.
    if (records?.changeKind === undefined) return null
    const { changeKind, firstValue, liveValue, explain } = records
    // The colours follow the arrow: a rise gets the `bad` style and a fall the `good` one.
    const Arrow = changeKind === risen ? ArrowUp : ArrowDown
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: two entries may be the same, and their order never changes.
      <p key={index} className={changeKind === risen ? styles.bad : styles.good}>
        {firstValue}
        <Arrow size={14} />
        {liveValue}
        <span>{explain}</span>
      </p>
    )
  })
