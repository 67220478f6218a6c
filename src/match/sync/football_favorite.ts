import type { StoredFootballMatch } from '#/match/store/match_store.ts'
import { commonFieldsOf, type Favorite, hasMovedOn } from '#/match/sync/favorite.ts'

/** Values that the cloud doesn't send stay as they are stored. */
export function footballMatchOfFavorite(
  favorite: Favorite,
  stored: StoredFootballMatch | undefined,
): StoredFootballMatch {
  const { match, home, guest, lines } = favorite
  const isOutdated = hasMovedOn(favorite, stored)
  return {
    isHasLineup: false,
    isHasAnimationLive: false,
    isHasHdLive: false,
    isNeutrality: false,
    isJcSinglePass: false,
    isRqSinglePass: false,
    ...stored,
    ...(isOutdated && {
      actualStartTime: undefined,
      addedTime: undefined,
      explain: undefined,
      varExplain: undefined,
    }),
    ...commonFieldsOf(favorite, stored),
    homeHalfScore: home.halfScore,
    awayHalfScore: guest.halfScore,
    // For a team without cards, the phone stores no number instead of 0.
    homeRedCard: home.red || undefined,
    awayRedCard: guest.red || undefined,
    homeYellowCard: home.yellow || undefined,
    awayYellowCard: guest.yellow || undefined,
    homeCornerKick: home.corner,
    awayCornerKick: guest.corner,
    letgoal: lines?.letgoal ?? stored?.letgoal,
    explain2: match.matchTips ?? (isOutdated ? undefined : stored?.explain2),
  }
}
