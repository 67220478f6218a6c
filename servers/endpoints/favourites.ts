import { fromBinary, type MessageInitShape } from '@bufbuild/protobuf'
import { type Timestamp, timestampFromMs, timestampMs } from '@bufbuild/protobuf/wkt'
import {
  MatchFavorites_CompareRequestSchema,
  MatchFavorites_CompareResponseSchema,
  type MatchFavorites_FavoriteItem_MatchItem_TeamInfoSchema,
  type MatchFavorites_FavoriteItem_MatchItemSchema,
  MatchFavorites_UserFavoritesSchema,
  type MatchFavorites_UserFavoritesUpload_FavoriteLiteItem,
  MatchFavorites_UserFavoritesUploadSchema,
} from '#/match/protos/match_favorites_pb.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { envelope, refusal, result, written } from '../http/reply.ts'
import { Refused, type ServerRequest } from '../http/request.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import type { Fixture } from '../season/calendar.ts'
import { footballTeamName } from '../season/football_competitions.ts'

interface Favourite
  extends Partial<
    Pick<MatchFavorites_UserFavoritesUpload_FavoriteLiteItem, 'note' | 'pankous' | 'homeOrder' | 'guestOrder'>
  > {
  readonly updatedAt: number
}

interface Shelf {
  readonly favourites: Map<number, Favourite>
  /** When each match was deleted. */
  readonly deleted: Map<number, number>
}

type MatchItem = MessageInitShape<typeof MatchFavorites_FavoriteItem_MatchItemSchema>
type TeamInfo = MessageInitShape<typeof MatchFavorites_FavoriteItem_MatchItem_TeamInfoSchema>

const basketballKind = 2
const batchSize = 20

const msOf = (time: Timestamp | undefined) => (time ? timestampMs(time) : 0)
const idsOf = (joined = '') => joined.split(',').map(Number)

/** The matches that the user of each account follows, with the user's notes. */
export default endpoints(({ football, basketball, clock }) => {
  const shelves = new Map<string, Shelf>()
  /** The present time in whole milliseconds, as messages need it. A clock that runs fast may show fractions. */
  const now = () => Math.floor(clock.now)

  function shelfOf({ requireUser }: ServerRequest, userId: number, sport: number): Shelf {
    if (requireUser().userId !== userId) throw new Refused(refusal('用户不一致', 'login'))
    const key = `${userId} ${sport}`
    const shelf = shelves.get(key) ?? { favourites: new Map(), deleted: new Map() }
    shelves.set(key, shelf)
    return shelf
  }
  const shelfOfForm = (request: ServerRequest) =>
    shelfOf(request, Number(request.form.UserID), Number(request.form.SportsKind))

  function put({ favourites, deleted }: Shelf, id: number, favourite: Favourite): void {
    favourites.set(id, favourite)
    deleted.delete(id)
  }

  function footballTeams(fixture: Fixture): [status: number, home: TeamInfo, guest: TeamInfo] {
    const { status, goals, halfGoals, corners, reds, yellows } = football.state(fixture, clock.now)
    const team = (side: 0 | 1): TeamInfo => ({
      teamName: footballTeamName(side === 0 ? fixture.homeId : fixture.awayId)[0],
      score: goals[side],
      halfScore: halfGoals[side],
      corner: corners[side],
      red: reds[side],
      yellow: yellows[side],
    })
    return [status, team(0), team(1)]
  }

  function basketballTeams(fixture: Fixture): [status: number, home: TeamInfo, guest: TeamInfo] {
    const { status, score, quarters, overtime } = basketball.state(fixture, clock.now)
    const team = (side: 0 | 1): TeamInfo => ({
      teamName: basketballTeamName(side === 0 ? fixture.homeId : fixture.awayId)[0],
      score: score[side],
      basketScore: {
        oneScore: quarters[0]?.[side],
        twoScore: quarters[1]?.[side],
        threeScore: quarters[2]?.[side],
        fourScore: quarters[3]?.[side],
        otScore: overtime?.[side],
      },
    })
    return [status, team(0), team(1)]
  }

  function matchItem(id: number, sport: number, { homeOrder, guestOrder }: Favourite): MatchItem | undefined {
    const isBasketball = sport === basketballKind
    const fixture = (isBasketball ? basketball : football).calendar.fixture(id)
    if (!fixture) return undefined
    const [matchState, home, guest] = isBasketball ? basketballTeams(fixture) : footballTeams(fixture)
    return {
      scheduleId: id,
      sportsKind: sport,
      sclassName: fixture.competition.shortName[0],
      sclassId: fixture.competition.id,
      sclassColor: fixture.competition.color,
      matchTime: timestampFromMs(fixture.startsAt),
      matchState,
      home: { ...home, order: homeOrder },
      guest: { ...guest, order: guestOrder },
    }
  }

  return [
    /**
     * Compares the phone's list with the account's. For each match the later change wins, on whichever side it was
     * made.
     */
    post('api', '/ScheduleReview/Compare', (request) => {
      const { userId, sportsKind, idTimes } = fromBinary(MatchFavorites_CompareRequestSchema, request.body)
      const { favourites, deleted } = shelfOf(request, userId, sportsKind)
      const phone = new Map(idTimes.map(({ scheduleId, updateTime }) => [scheduleId, msOf(updateTime)]))
      const isGone = ([id, at]: [number, number]) => !favourites.has(id) && (deleted.get(id) ?? 0) > at
      const gone = [...phone].filter(isGone)
      const wanted = [...phone].filter((known) => {
        const [id, at] = known
        return !isGone(known) && at > (favourites.get(id)?.updatedAt ?? -1)
      })
      const news = [...favourites].filter(([id, { updatedAt }]) => updatedAt > (phone.get(id) ?? -1))
      const batches = Array.from({ length: Math.ceil(news.length / batchSize) }, (_, index) =>
        news.slice(index * batchSize, (index + 1) * batchSize),
      )
      const answer = written(MatchFavorites_CompareResponseSchema, {
        uploadScheduleIds: wanted.map(([id]) => id),
        downloadKeys: batches.map((batch) => batch.map(([id]) => id).join()),
        deleteItems: gone.map(([scheduleId]) => ({
          scheduleId,
          delTime: timestampFromMs(deleted.get(scheduleId)!),
        })),
        serverCount: favourites.size,
        clientCount: phone.size,
      })
      return envelope(answer)
    }),

    get('api', '/ScheduleReview/PullByKey', (request) => {
      const { sportskind, userid, key } = request.query
      const { favourites } = shelfOf(request, Number(userid), Number(sportskind))
      const items = idsOf(key).flatMap((id) => {
        const favourite = favourites.get(id)
        const match = favourite && matchItem(id, Number(sportskind), favourite)
        if (!match) return []
        const { note, pankous, updatedAt } = favourite
        return [{ match, note, pankous, updateTime: timestampFromMs(updatedAt) }]
      })
      const answer = written(MatchFavorites_UserFavoritesSchema, { userId: Number(userid), items })
      return envelope(answer)
    }),

    post('api', '/ScheduleReview/Push', (request) => {
      const { userId, items } = fromBinary(MatchFavorites_UserFavoritesUploadSchema, request.body)
      for (const { scheduleId, sportsKind, updateTime, note, pankous, homeOrder, guestOrder } of items) {
        const favourite = { note, pankous, homeOrder, guestOrder, updatedAt: msOf(updateTime) }
        put(shelfOf(request, userId, sportsKind), scheduleId, favourite)
      }
      return result()
    }),

    post('api', '/ScheduleReview/Delete', (request) => {
      const { favourites, deleted } = shelfOfForm(request)
      for (const id of idsOf(request.form.ScheduleIDs)) {
        favourites.delete(id)
        deleted.set(id, now())
      }
      return result()
    }),

    post('api', '/ScheduleReview/UpsertNote', (request) => {
      const shelf = shelfOfForm(request)
      const id = Number(request.form.ScheduleID)
      put(shelf, id, { ...shelf.favourites.get(id), note: request.form.NoteContent, updatedAt: now() })
      return result()
    }),

    post('api', '/ScheduleReview/DeleteNote', (request) => {
      const { favourites } = shelfOfForm(request)
      for (const id of idsOf(request.form.ScheduleIDs)) {
        const favourite = favourites.get(id)
        // The other phones leave their notes alone if none is told. An empty one makes them delete theirs.
        if (favourite) favourites.set(id, { ...favourite, note: '', updatedAt: now() })
      }
      return result()
    }),
  ]
})
