import { Pin, Star } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import styles from './match_action_bar.module.css'

interface Props {
  /** The kinds of odds of this match. Each gets a button that opens them. */
  oddsTypes?: readonly OddsType[]
  isPinned: boolean
  onPinTap: () => void
  onFollowTap: () => void
  /** The sport's name for this kind of bet. */
  oddsTitle: (type: OddsType) => string
  onOddsTap: (type: OddsType) => void
}

/** The usual signs for bets on a handicap, on a total and on the winner. */
const oddsSigns = { [OddsType.asian]: '±', [OddsType.overUnder]: 'Σ', [OddsType.europe]: '1×2' }

/** The actions for a match. They appear over its row after a long press. */
export function MatchActionBar(props: Props) {
  const { oddsTypes = [], isPinned, onPinTap, onFollowTap, oddsTitle, onOddsTap } = props
  const texts = useTexts(matchScoreTexts)
  return (
    <div className={styles.bar}>
      <Action
        icon={<Pin size={20} className={isPinned ? styles.upsideDown : undefined} />}
        label={isPinned ? texts.maScMatchActionUnpin : texts.maScMatchActionPin}
        onTap={onPinTap}
      />
      <Action icon={<Star size={20} />} label={texts.maScMatchActionFollow} onTap={onFollowTap} />
      {oddsTypes.map((type) => (
        <Action
          key={type}
          icon={<span className={styles.sign}>{oddsSigns[type]}</span>}
          label={oddsTitle(type)}
          onTap={() => onOddsTap(type)}
        />
      ))}
    </div>
  )
}

const Action = ({ icon, label, onTap }: { icon: ReactNode; label: string; onTap: () => void }) => (
  <button type="button" className={styles.action} onClick={onTap}>
    {icon}
    {label}
  </button>
)
