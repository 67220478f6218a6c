/*
 * Draws the substitutions and time-outs of a match as a timeline, below a small menu that links to
 * the commentary. Each event of the model becomes a timeline row: the side and the time are worked
 * out in the component, and `look` adds icon and text by the event's type. The rows are memoized,
 * so a render with the same events and texts reuses them.
 */
import { ArrowLeftRight, Pause } from 'lucide-react'
import { useMemo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { MatchTimeline, type TimelineEvent } from '#/match_detail/live/match_timeline.tsx'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import type {
  BasketballMatchNowEventItemModel,
  BasketballMatchNowEventModel,
} from '#/match_detail_basketball/live/basketball_match_now_event_model.ts'
import { BasketballTextLive } from '#/pages/match_detail_basketball.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './basketball_match_event_widget.module.css'

interface Props {
  match: BasketballMatchNowEventModel
  matchId: number
}

/** The substitutions and time-outs of a match. */
export function BasketballMatchEventWidget({ match, matchId }: Props) {
  const { homeName, guestName, homeId, sclassId, events } = match
  const statusTexts = useTexts(basketballTexts)
  const texts = useTexts(basketballLiveTexts)
  // The converter is kept between renders and replaced when the home team's id, `sclassId` or the
  // texts change, because a row is made from all of these. A change of language therefore rebuilds
  // the rows.
  const toRow = useMemo(
    () =>
      convertOnce((event: BasketballMatchNowEventItemModel): TimelineEvent => {
        const period = BasketballMatchStatusHelper.description(statusTexts, event.matchState, sclassId)
        // An event whose team isn't the home team counts as away. The seconds are padded to two
        // digits, so 5 minutes and 7 seconds read `5:07` after the name of the period.
        return {
          side: event.teamId === homeId ? 'home' : 'away',
          time: `${period} ${event.happenMinutes}:${event.happenSeconds.toString().padStart(2, '0')}`,
          ...look(event, texts),
        }
      }),
    [homeId, sclassId, statusTexts, texts],
  )
  const timeline = useMemo(() => events.map(toRow), [events, toRow])
  return (
    <>
      <Menu matchId={matchId} />
      <MatchTimeline homeName={homeName} awayName={guestName} events={timeline} />
    </>
  )
}

function look(
  event: BasketballMatchNowEventItemModel,
  texts: typeof basketballLiveTexts.zh_CN,
): Pick<TimelineEvent, 'icon' | 'meaning' | 'text'> {
  // A substitution's text is just two names, so `meaning` says what happened; a time-out's text
  // already does. An event of type `none` keeps only its side and time. There is no default case,
  // so in strict mode a new type without a case here fails to compile.
  switch (event.type) {
    case 'change':
      return {
        icon: <ArrowLeftRight className={styles.icon} size={16} />,
        meaning: texts.substitution,
        text: (
          <>
            <span className={styles.on}>{event.playerFirst}</span>
            <span className={styles.off}>{event.playerSecond}</span>
          </>
        ),
      }
    case 'pause':
      return {
        icon: <Pause className={styles.icon} size={16} />,
        text: texts.maDeBaMatchNowMatchEventTypeOfPause,
      }
    case 'none':
      return {}
  }
}

/** A menu with two entries: the events, which are shown here, and the commentary, which has its own page. */
function Menu({ matchId }: Pick<Props, 'matchId'>) {
  const texts = useTexts(basketballLiveTexts)
  return (
    <div className={styles.menu}>
      <span className={styles.shown}>{texts.maDeBaMatchNowMatchEventMenuOfEvent}</span>
      <PageLink className={styles.commentary} page={new BasketballTextLive({ matchId })}>
        {texts.maDeBaMatchNowMatchEventMenuOfLive}
      </PageLink>
    </div>
  )
}
