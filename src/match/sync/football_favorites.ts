import { SportsType } from '#/core/type/sports_type.ts'
import type { StoredFootballMatch } from '#/match/store/match_store.ts'
import { commonFieldsOf, type FavoriteForm } from '#/match/sync/favorite.ts'

export const footballFavorites: FavoriteForm<StoredFootballMatch> = {
  sport: SportsType.football,
  toDbMatch(favorite, stored) {
    const { match, home, guest, lines } = favorite
    return {
      isHasLineup: false,
      isHasAnimationLive: false,
      isHasHdLive: false,
      isNeutrality: false,
      isJcSinglePass: false,
      isRqSinglePass: false,
      ...stored,
      ...commonFieldsOf(favorite, stored),
      homeHalfScore: home.halfScore,
      awayHalfScore: guest.halfScore,
      // A side without cards has no count.
      homeRedCard: home.red || undefined,
      awayRedCard: guest.red || undefined,
      homeYellowCard: home.yellow || undefined,
      awayYellowCard: guest.yellow || undefined,
      homeCornerKick: home.corner,
      awayCornerKick: guest.corner,
      letgoal: lines?.letgoal ?? stored?.letgoal,
      explain2: match.matchTips ?? stored?.explain2,
    }
  },
  handicapOf: ({ letgoal }) => letgoal,
}
