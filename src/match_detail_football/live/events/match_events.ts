import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { publishNews } from '#/match_detail/live/keep_same.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import {
  type MatchEventModel,
  toCornerEventModel,
  toMatchEventModel,
} from '#/match_detail_football/live/events/match_event_model.ts'
import type {
  VqCornerEvents_VqTimeCorner,
  VqMatchEvents_VqEvent,
} from '#/match_detail_football/protos/live_pb.ts'

/** Which events are shown. The numbers are stored, so they must not change. */
export enum EventFilterType {
  all = 0,
  match = 1,
  corner = 2,
}

/** The events of the match, and the user's choice of which are shown. */
export class MatchEvents {
  readonly matchEvents: SeededSubject<readonly MatchEventModel[]> = new ValueSubject<
    readonly MatchEventModel[]
  >([])
  readonly corners: SeededSubject<readonly MatchEventModel[]> = new ValueSubject<readonly MatchEventModel[]>(
    [],
  )
  /** Whether the match has a commentary. */
  readonly hasTextLive = new ValueSubject(false)
  readonly filter: KeptChoice<EventFilterType>
  readonly isImportant: KeptChoice<boolean>

  constructor(storage: IStorage) {
    const key = (name: string) => matchStorageKey(footballMatches, name)
    this.filter = new KeptChoice<EventFilterType>(
      storage,
      key('footballMatchEventFilterTypeFlag'),
      EventFilterType.all,
      EventFilterType,
    )
    this.isImportant = new KeptChoice(storage, key('footballMatchEventIsImportantFlag'), false)
  }

  take(events: readonly VqMatchEvents_VqEvent[]): void {
    publishNews(
      this.matchEvents,
      events.map(toMatchEventModel).filter((event) => event !== undefined),
    )
  }

  takeCorners(corners: readonly VqCornerEvents_VqTimeCorner[]): void {
    publishNews(this.corners, corners.map(toCornerEventModel))
  }
}
