import { useState } from 'react'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'

interface Props<Header> {
  sport: MatchSport<Header>
  matchId: number
}

type Live = NonNullable<ReturnType<typeof useLive>>

function useLive<Header>({ matches }: MatchSport<Header>) {
  return useLaterService(matches.live)
}

/**
 * The scoreboard with what the live list knows, until the header has come. A page that was opened by its address comes
 * before the list, and shows nothing here.
 */
export function ListedScoreboard<Header>({ sport, matchId }: Props<Header>) {
  const live = useLive(sport)
  const [isListed] = useState(() => live?.isWanted && live.freshScheduleOf(matchId) !== undefined)
  return isListed && live && <Board sport={sport} matchId={matchId} live={live} />
}

function Board<Header>({ sport, matchId, live }: Props<Header> & { live: Live }) {
  // The list changes its matches in place, and reports that here.
  useSubject(live.liveEventListController)
  const schedule = live.freshScheduleOf(matchId)
  const { Scoreboard } = sport
  return schedule && <Scoreboard header={sport.fromListed(schedule)} />
}
