import { useMemo, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSelected, useSubject } from '#/framework/vq/use_subject.ts'
import { convertOnce } from '#/match_detail/live/keep_same.ts'
import { MatchTimeline, type TimelineEvent } from '#/match_detail/live/match_timeline.tsx'
import { useMatchPage } from '#/match_detail/match_page.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import { footballPageTexts } from '#/match_detail_football/intl/football_page_texts.ts'
import { EventText } from '#/match_detail_football/live/events/event_text.tsx'
import type { MatchEventModel } from '#/match_detail_football/live/events/match_event_model.ts'
import { EventFilterType, type MatchEvents } from '#/match_detail_football/live/events/match_events.ts'
import { shownEvents } from '#/match_detail_football/live/events/shown_events.ts'
import { OnlyImportantCheckbox } from '#/match_detail_football/live/only_important_checkbox.tsx'
import { MatchEventIcon } from '#/match_detail_football/view/match_event_icon.tsx'
import { FootballTextLive } from '#/pages/match_detail_football.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './events_view.module.css'

interface Props {
  events: MatchEvents
}

/**
 * The box that leaves only important events. It is hidden while only corners are shown, since no corner is important.
 */
export const ImportantEventsBox = ({ events: { filter, isImportant } }: Props) =>
  useSubject(filter.chosen) !== EventFilterType.corner && <OnlyImportantCheckbox choice={isImportant} />

interface ViewProps extends Props {
  /** Whether the corners have been answered. If that is late, they wait until the timeline is out of sight. */
  hasCorners: boolean
}

export function EventsView({ events, hasCorners }: ViewProps) {
  const { header } = useMatchPage<MatchBaseModel>()
  const homeName = useSelected(header, (match) => match?.homeName ?? '')
  const awayName = useSelected(header, (match) => match?.awayName ?? '')
  const matchEvents = useSubject(events.matchEvents)
  const latestCorners = useSubject(events.corners)
  const filter = useSubject(events.filter.chosen)
  const isImportant = useSubject(events.isImportant.chosen)
  const timeline = useRef<HTMLDivElement>(null)
  const areCornersShown = useWhenUnseen(timeline, hasCorners, filter)
  const corners = areCornersShown ? latestCorners : noCorners
  const texts = useTexts(footballPageTexts)
  const toRow = useMemo(() => convertOnce((event: MatchEventModel) => rowOf(event, texts)), [texts])
  const rows = useMemo(() => {
    const shown = shownEvents(matchEvents, corners, filter, isImportant)
    const kicks = shown.shootOut.map(toRow)
    return [...shown.events.map(toRow), ...(kicks.length > 0 ? [shootOutHeading, ...kicks] : [])]
  }, [matchEvents, corners, filter, isImportant, toRow])
  return (
    <>
      <EventsMenu events={events} />
      <div ref={timeline}>
        {rows.length > 0 ? (
          <MatchTimeline homeName={homeName} awayName={awayName} events={rows} />
        ) : (
          <NoData />
        )}
      </div>
    </>
  )
}

const noCorners: readonly MatchEventModel[] = []

function EventsMenu({ events: { filter, hasTextLive } }: Props) {
  const texts = useTexts(footballLiveTexts)
  const { matchId } = useMatchPage()
  const value = useSubject(filter.chosen)
  return (
    <div className={styles.menu}>
      <SectionSwitch
        label={texts.maDeFoEventFilterTypeAll}
        choices={[
          [EventFilterType.all, texts.maDeFoEventFilterTypeAll],
          [EventFilterType.match, texts.maDeFoEventFilterTypeMatch],
          [EventFilterType.corner, texts.maDeFoEventFilterTypeCorner],
        ]}
        value={value}
        onChanged={filter.choose}
      />
      {useSubject(hasTextLive) && (
        <PageLink className={styles.textLive} page={new FootballTextLive({ matchId })}>
          {texts.maDeFoTextLive}
        </PageLink>
      )}
    </div>
  )
}

const ShootOutTitle = () => useTexts(footballLiveTexts).maDeFoMatchNowEventPenaltySubTitle
const shootOutHeading: TimelineEvent = { time: <ShootOutTitle /> }

function rowOf(event: MatchEventModel, texts: typeof footballPageTexts.zh_CN): TimelineEvent {
  const { type, time, isHome, isPenaltyShootout, homeScore, guestScore } = event
  return {
    time: isPenaltyShootout && homeScore !== undefined ? `${homeScore}:${guestScore}` : time,
    side: isHome ? 'home' : 'away',
    icon: <MatchEventIcon type={type} />,
    meaning: type === 'yellowCard' || type === 'redCard' ? texts[type] : undefined,
    text: <EventText event={event} />,
  }
}
