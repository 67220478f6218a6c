import type { MessageInitShape } from '@bufbuild/protobuf'
import { type Timestamp, timestampDate, timestampFromDate } from '@bufbuild/protobuf/wkt'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { MatchAlerts } from '#/match/follow/match_alerts.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type {
  MatchFavorites_CompareRequest_IdTimeItemSchema,
  MatchFavorites_CompareResponse_DeleteItem,
  MatchFavorites_FavoriteItem,
  MatchFavorites_UserFavoritesUpload_FavoriteLiteItemSchema,
} from '#/match/protos/match_favorites_pb.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { MatchDAO, StoredLeague, StoredMatch, StoredNote } from '#/match/store/match_store.ts'
import { type Favorite, favoriteLinesOf, toFavorite } from '#/match/sync/favorite.ts'
import type { FavoritesOwner } from '#/match/sync/favorites_owner.ts'

export type IdTimeItem = MessageInitShape<typeof MatchFavorites_CompareRequest_IdTimeItemSchema>
export type FavoriteLiteItem = MessageInitShape<
  typeof MatchFavorites_UserFavoritesUpload_FavoriteLiteItemSchema
>

/**
 * What the phone had when it asked the cloud to compare. If any of it is missing later, it has been deleted meanwhile.
 */
export interface Compared {
  readonly idTimes: readonly IdTimeItem[]
  readonly matchIds: ReadonlySet<number>
  readonly notedIds: ReadonlySet<number>
  /** The matches whose note was written after they were followed. */
  readonly laterNotedIds: ReadonlySet<number>
}

export interface StoredFavoritesOptions<M extends StoredMatch> {
  dao: MatchDAO<M>
  sport: SportMatches<SportSchedule, M>
  owner: FavoritesOwner
  notes: MatchNotes
  alerts: MatchAlerts
}

/**
 * Reads and writes one sport's followed matches on the phone, with one user's notes, for the sync with that user's
 * cloud.
 */
export class StoredFavorites<M extends StoredMatch> {
  private readonly dao: MatchDAO<M>
  private readonly sport: SportMatches<SportSchedule, M>
  private readonly owner: FavoritesOwner
  private readonly notes: MatchNotes
  private readonly alerts: MatchAlerts

  constructor({ dao, sport, owner, notes, alerts }: StoredFavoritesOptions<M>) {
    this.dao = dao
    this.sport = sport
    this.owner = owner
    this.notes = notes
    this.alerts = alerts
  }

  async getCompareItems(userId: number): Promise<Compared> {
    const matches = await this.dao.getAllMatches()
    const favorites = await this.withNotes(userId, matches)
    const isNotedLater = ({ match, note }: (typeof favorites)[number]) =>
      note?.updateTime && note.updateTime > (match.updateTime ?? 0)
    return {
      idTimes: favorites.map(({ match, updateTime }) => ({ scheduleId: match.id, updateTime })),
      matchIds: new Set(matches.map(({ id }) => id)),
      notedIds: new Set(favorites.flatMap(({ match, note }) => (note ? match.id : []))),
      laterNotedIds: new Set(favorites.filter(isNotedLater).map(({ match }) => match.id)),
    }
  }

  /** Deletes what the cloud has deleted. A match that was followed again after that stays. */
  async deleteFromLocal(
    userId: number,
    items: readonly MatchFavorites_CompareResponse_DeleteItem[],
  ): Promise<void> {
    const deleted = new Map(items.map(({ scheduleId, delTime }) => [scheduleId, msOf(delTime)]))
    const matches = await this.dao.getMatchesByIds([...deleted.keys()])
    const isOlder = ({ id, updateTime }: M) => !updateTime || updateTime.getTime() < deleted.get(id)!
    const gone = matches.filter(isOlder)
    const withAlerts = gone.flatMap(({ id, matchStatus }) => (isOver(matchStatus) ? [] : id))
    await this.alerts.makeDue(withAlerts, false)
    const notes = await this.notes.readStored(userId, [...deleted.keys()])
    await this.notes.markOld(
      notes.filter(({ scheduleId, updateTime }) => (updateTime?.getTime() ?? 0) < deleted.get(scheduleId)!),
    )
    await this.dao.deleteMatchList(gone.map(({ id }) => id))
  }

  /** Returns the matches whose notes the cloud lacks. */
  async saveToLocal(
    userId: number,
    items: readonly MatchFavorites_FavoriteItem[],
    compared: Pick<Compared, 'matchIds' | 'notedIds'>,
  ): Promise<number[]> {
    const received = convertReadable(items, toFavorite)
    const matches = byId(await this.dao.getMatchesByIds(received.map(({ id }) => id)))
    const favorites = received.filter(({ id }) => matches.has(id) || !compared.matchIds.has(id))
    const isNew = ({ id, match }: Favorite) => !matches.has(id) && !isOver(match.matchState)
    const withAlerts = favorites.flatMap((favorite) => (isNew(favorite) ? favorite.id : []))
    await this.alerts.makeDue(withAlerts, true)
    this.owner.takePulled(
      userId,
      favorites.map(({ id }) => id),
    )
    const notes = favorites.flatMap(({ id, note, updateTime }): StoredNote[] =>
      note === undefined ? [] : [{ scheduleId: id, text: note, updateTime }],
    )
    await this.notes.takeFromCloud(userId, notes, compared.notedIds)
    // The cloud may lack a note that this phone has: another phone may have followed the match after the note was written,
    // or unfollowed it and followed it again.
    const isWithoutNote = ({ note }: Favorite) => note === undefined
    const cloudTimes = favorites.filter(isWithoutNote).map(({ id, updateTime }) => [id, updateTime] as const)
    const offered = await this.notes.offer(userId, new Map(cloudTimes))
    await this.saveLeagues(favorites)
    // The matches come last. If the app ends before, the next sync brings all of this again.
    await this.dao.insertMatchList(
      favorites.map((favorite) => this.sport.fromFavorite(favorite, matches.get(favorite.id))),
    )
    return offered
  }

  /** Returns those of the matches that belong to the user who is logged in. */
  async getFollowedIds(ids: readonly number[]): Promise<number[]> {
    const stored = await this.dao.getMatchesByIds(ids)
    return stored.filter((match) => this.owner.ownsMatch(match)).map(({ id }) => id)
  }

  /** Matches that are no longer stored are left out. */
  async getUploadItems(userId: number, ids: readonly number[]): Promise<FavoriteLiteItem[]> {
    const favorites = await this.withNotes(userId, await this.dao.getMatchesByIds(ids))
    return favorites.map(({ match, note, updateTime }) => {
      const lines = { letgoal: this.sport.handicapOf(match), total: match.overUnder }
      const hasLines = lines.letgoal !== undefined || lines.total !== undefined
      return {
        scheduleId: match.id,
        sportsKind: this.sport.sportsType as number,
        note: note?.text,
        pankous: hasLines ? [{ companyId: favoriteLinesOf, ...lines }] : [],
        homeOrder: match.homeRanking,
        guestOrder: match.awayRanking,
        updateTime,
      }
    })
  }

  private async saveLeagues(favorites: readonly Favorite[]): Promise<void> {
    const leagues = byId(await this.dao.getLeaguesByIds(favorites.map(({ match }) => match.sclassId)))
    await this.dao.insertLeagueList(
      favorites.map(({ match }): StoredLeague => {
        const stored = leagues.get(match.sclassId)
        return {
          isLevel1: false,
          ...stored,
          id: match.sclassId,
          shortName: match.sclassName,
          leagueColor: match.sclassColor || stored?.leagueColor,
        }
      }),
    )
  }

  /**
   * Returns the user's own matches, and matches of other users that this user has a note on. The time is that of the
   * user's own last change.
   */
  private async withNotes(userId: number, matches: readonly M[]) {
    const ids = matches.map(({ id }) => id)
    const notes = new Map((await this.notes.readStored(userId, ids)).map((note) => [note.scheduleId, note]))
    return matches.flatMap((match) => {
      const note = notes.get(match.id)
      const isOwn = this.owner.ownsMatch(match)
      if (!isOwn && !note) return []
      const times = [isOwn ? match.updateTime : undefined, note?.updateTime]
      const latest = Math.max(...times.map((time) => time?.getTime() ?? 0))
      return [{ match, note, updateTime: timestampFromDate(new Date(latest)) }]
    })
  }
}

const byId = <T extends { id: number }>(items: readonly T[]) => new Map(items.map((item) => [item.id, item]))

const msOf = (time: Timestamp | undefined) => (time ? timestampDate(time).getTime() : 0)
