import { create } from '@bufbuild/protobuf'
import { timestampDate } from '@bufbuild/protobuf/wkt'
import {
  type MatchFavorites_FavoriteItem,
  type MatchFavorites_FavoriteItem_MatchItem,
  type MatchFavorites_FavoriteItem_MatchItem_TeamInfo,
  MatchFavorites_FavoriteItem_MatchItem_TeamInfoSchema,
  type MatchFavorites_FavoriteItem_OddsItem,
} from '#/match/protos/match_favorites_pb.ts'
import type { StoredMatch } from '#/match/store/match_store.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'

/** The only bookmaker whose lines are stored with a followed match. */
export const favoriteLinesOf: number = OddsCompany.crown

/** A followed match with what the cloud knows about it. */
export interface Favorite {
  readonly id: number
  readonly match: MatchFavorites_FavoriteItem_MatchItem
  readonly matchTime: Date
  readonly home: MatchFavorites_FavoriteItem_MatchItem_TeamInfo
  readonly guest: MatchFavorites_FavoriteItem_MatchItem_TeamInfo
  readonly lines: MatchFavorites_FavoriteItem_OddsItem | undefined
  readonly note: string | undefined
  readonly updateTime: Date
}

/** Throws if the item has no match. */
export function toFavorite({ match, note, pankous, updateTime }: MatchFavorites_FavoriteItem): Favorite {
  if (!match?.scheduleId || !match.matchTime) throw new TypeError('A favourite without its match')
  return {
    id: match.scheduleId,
    match,
    matchTime: timestampDate(match.matchTime),
    home: match.home ?? create(MatchFavorites_FavoriteItem_MatchItem_TeamInfoSchema),
    guest: match.guest ?? create(MatchFavorites_FavoriteItem_MatchItem_TeamInfoSchema),
    lines: pankous.find(({ companyId }) => companyId === favoriteLinesOf),
    note,
    updateTime: updateTime ? timestampDate(updateTime) : new Date(0),
  }
}

/** The stored fields that both sports have. */
export function commonFieldsOf(favorite: Favorite, stored: StoredMatch | undefined) {
  const { id, match, matchTime, home, guest, lines, updateTime } = favorite
  return {
    id,
    leagueId: match.sclassId,
    matchTime,
    matchStatus: match.matchState,
    homeTeam: home.teamName,
    awayTeam: guest.teamName,
    homeScore: home.score,
    awayScore: guest.score,
    homeRanking: home.order || stored?.homeRanking,
    awayRanking: guest.order || stored?.awayRanking,
    overUnder: lines?.total ?? stored?.overUnder,
    updateTime,
  }
}

/**
 * Whether the match has another status than the stored one. The stored minute, for example, is then no longer true, and
 * the cloud sends no newer one.
 */
export const hasMovedOn = ({ match }: Favorite, stored: StoredMatch | undefined): boolean =>
  stored !== undefined && stored.matchStatus !== match.matchState
