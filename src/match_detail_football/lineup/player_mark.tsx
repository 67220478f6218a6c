import { UserRound } from 'lucide-react'
import { useState } from 'react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { footballLineupTexts } from '#/match_detail_football/intl/football_lineup_texts.ts'
import {
  type LineupPlayerDetailsModel,
  LineupPlayerEventType,
} from '#/match_detail_football/lineup/lineup_details_model.ts'
import { MatchEventIcon } from '#/match_detail_football/view/match_event_icon.tsx'
import styles from './player_mark.module.css'

/** The address of a player's photo. The feeds give the file's name, a path or a whole address. */
const photoUrl = (image: string) =>
  UrlExt.fillWith(image.includes('/') ? image : OpenUrl.footballPlayerPath(image), url(HttpRequestUrlType.zq))

/** A player's photo. Until it has loaded, and where there is none, a plain figure stands there. */
export function PlayerFace({ player: { imgUrl } }: { player: LineupPlayerDetailsModel }) {
  const photo = imgUrl && photoUrl(imgUrl)
  const [shown, setShown] = useState<string>()
  return (
    <span className={styles.face}>
      {(!photo || shown !== photo) && <UserRound size={20} />}
      {photo && <img key={photo} src={photo} alt="" loading="lazy" onLoad={() => setShown(photo)} />}
    </span>
  )
}

const { goal, ownGoal, penalty, penaltyFailure, assist } = LineupPlayerEventType
const { redCard, yellowCard, doubleYellow, changeUp, changeDown, changePlayer } = LineupPlayerEventType

/** The icons of events. Events without a well-known sign have none. */
const icons: { readonly [Type in LineupPlayerEventType]?: Parameters<typeof MatchEventIcon>[0]['type'] } = {
  [goal]: 'goal',
  [ownGoal]: 'ownGoal',
  [penalty]: 'penalty',
  [penaltyFailure]: 'penaltyMiss',
  [assist]: 'assist',
  [redCard]: 'redCard',
  [yellowCard]: 'yellowCard',
  [doubleYellow]: 'doubleYellowToRed',
  [changeUp]: 'comesOn',
  [changeDown]: 'goesOff',
  [changePlayer]: 'change',
}
const ballPlay: readonly LineupPlayerEventType[] = [goal, ownGoal, penalty, penaltyFailure, assist]

interface DeedsProps {
  player: LineupPlayerDetailsModel
  /**
   * "ball" shows only goals, penalties and assists, and "other" only cards and substitutions. By default all are shown.
   */
  kind?: 'ball' | 'other'
  className?: string
}

/** Icons for what a player did in the match. */
export function PlayerDeeds({ player: { events }, kind, className = '' }: DeedsProps) {
  const shown = events.flatMap(({ type }) => {
    const icon = icons[type]
    const isShown = !kind || (kind === 'ball') === ballPlay.includes(type)
    return icon && isShown ? [icon] : []
  })
  if (shown.length === 0) return null
  return (
    <span className={`${styles.deeds} ${className}`}>
      {shown.map((icon, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same deed can be done again.
        <MatchEventIcon key={index} type={icon} />
      ))}
    </span>
  )
}

/** The number on the shirt, whether the player is the captain, and a rating. A rating of 0 means that there is none. */
export function PlayerSigns({ player }: { player: LineupPlayerDetailsModel }) {
  const { number, isCaptain, rating } = player
  const { maDeFoLineupCaptain } = useTexts(footballLineupTexts)
  return (
    <>
      {number && <span className={styles.number}>{number}</span>}
      {isCaptain && <span className={styles.captain}>{maDeFoLineupCaptain}</span>}
      {rating ? <span className={styles.rating}>{rating.toFixed(1)}</span> : undefined}
    </>
  )
}
