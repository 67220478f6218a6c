import type { MessageInitShape } from '@bufbuild/protobuf'
import { type Timestamp, timestampDate, timestampFromDate } from '@bufbuild/protobuf/wkt'
import { convertReadable } from '#/core/text/convert_readable.ts'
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

/** One sport's followed matches on the phone, as the cloud sees them. */
export class StoredFavorites<M extends StoredMatch> {
  private readonly dao: MatchDAO<M>
  private readonly sport: SportMatches<SportSchedule, M>
  private readonly owner: FavoritesOwner

  constructor(dao: MatchDAO<M>, sport: SportMatches<SportSchedule, M>, owner: FavoritesOwner) {
    this.dao = dao
    this.sport = sport
    this.owner = owner
  }

  async getCompareItems(): Promise<IdTimeItem[]> {
    const matches = (await this.dao.getAllMatches()).filter((match) => this.owner.ownsMatch(match))
    const notes = await this.notesOf(matches)
    return matches.map((match) => ({
      scheduleId: match.id,
      updateTime: latestTime(match, notes.get(match.id)),
    }))
  }

  /** A match that was followed again after the cloud forgot it stays. */
  async deleteFromLocal(items: readonly MatchFavorites_CompareResponse_DeleteItem[]): Promise<void> {
    const deleted = new Map(items.map(({ scheduleId, delTime }) => [scheduleId, msOf(delTime)]))
    const matches = await this.dao.getMatchesByIds([...deleted.keys()])
    const isOlder = ({ id, updateTime }: M) => !updateTime || updateTime.getTime() < deleted.get(id)!
    await this.dao.deleteMatchList(matches.filter(isOlder).map(({ id }) => id))
  }

  /** `comparedIds` were stored when the cloud was asked: one of them that is missing now has been unfollowed since. */
  async saveToLocal(
    items: readonly MatchFavorites_FavoriteItem[],
    comparedIds: ReadonlySet<number>,
  ): Promise<void> {
    const { userId } = this.owner
    const received = convertReadable(items, toFavorite)
    const matches = byId(await this.dao.getMatchesByIds(received.map(({ id }) => id)))
    const favorites = received.filter(({ id }) => matches.has(id) || !comparedIds.has(id))
    await this.saveLeagues(favorites)
    await this.dao.insertMatchList(
      favorites.map((favorite) => this.sport.fromFavorite(favorite, matches.get(favorite.id))),
    )
    const notes = await this.saveNotes(favorites)
    this.owner.takePulled(
      userId,
      favorites.map(({ id }) => id),
      notes.map(({ scheduleId }) => scheduleId),
    )
  }

  /** Nothing for a match that is no longer stored. */
  async getUploadItems(ids: readonly number[]): Promise<FavoriteLiteItem[]> {
    const stored = await this.dao.getMatchesByIds(ids)
    const matches = stored.filter((match) => this.owner.ownsMatch(match))
    const notes = await this.notesOf(matches)
    return matches.map((match) => {
      const note = notes.get(match.id)
      const lines = { letgoal: this.sport.handicapOf(match), total: match.overUnder }
      const hasLines = lines.letgoal !== undefined || lines.total !== undefined
      return {
        scheduleId: match.id,
        sportsKind: this.sport.sportsType as number,
        note: note?.text,
        pankous: hasLines ? [{ companyId: favoriteLinesOf, ...lines }] : [],
        homeOrder: match.homeRanking,
        guestOrder: match.awayRanking,
        updateTime: latestTime(match, note),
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

  /** Gives the notes that it has taken. */
  private async saveNotes(favorites: readonly Favorite[]): Promise<StoredNote[]> {
    const stored = await this.notesOf(favorites)
    const received = favorites.flatMap(({ id, note, updateTime }): StoredNote[] => {
      const isNewerHere = (stored.get(id)?.updateTime ?? updateTime) > updateTime
      return note === undefined || isNewerHere ? [] : [{ scheduleId: id, text: note, updateTime }]
    })
    await this.dao.insertOrReplaceNoteList(received)
    return received
  }

  /** By their match. */
  private async notesOf(matches: readonly { id: number }[]): Promise<Map<number, StoredNote>> {
    const notes = await this.dao.getNotesByScheduleIds(matches.map(({ id }) => id))
    return new Map(notes.filter((note) => this.owner.ownsNote(note)).map((note) => [note.scheduleId, note]))
  }
}

const byId = <T extends { id: number }>(items: readonly T[]) => new Map(items.map((item) => [item.id, item]))

const msOf = (time: Timestamp | undefined) => (time ? timestampDate(time).getTime() : 0)

function latestTime(match: StoredMatch, note: StoredNote | undefined): Timestamp {
  const times = [match.updateTime, note?.updateTime].map((time) => time?.getTime() ?? 0)
  return timestampFromDate(new Date(Math.max(...times)))
}
