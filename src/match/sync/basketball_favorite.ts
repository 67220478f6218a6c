import type { StoredBasketballMatch } from '#/match/store/match_store.ts'
import { commonFieldsOf, type Favorite, hasMovedOn } from '#/match/sync/favorite.ts'

/** Values that the cloud doesn't send stay as they are stored. */
export function basketballMatchOfFavorite(
  favorite: Favorite,
  stored: StoredBasketballMatch | undefined,
): StoredBasketballMatch {
  const { match, home, guest, lines } = favorite
  const isOutdated = hasMovedOn(favorite, stored)
  return {
    isHasLive: false,
    isHasAnimationLive: false,
    ...stored,
    ...commonFieldsOf(favorite, stored),
    remainTimeString: isOutdated ? undefined : stored?.remainTimeString,
    stHomeScore: home.basketScore?.oneScore,
    stAwayScore: guest.basketScore?.oneScore,
    ndHomeScore: home.basketScore?.twoScore,
    ndAwayScore: guest.basketScore?.twoScore,
    rdHomeScore: home.basketScore?.threeScore,
    rdAwayScore: guest.basketScore?.threeScore,
    thHomeScore: home.basketScore?.fourScore,
    thAwayScore: guest.basketScore?.fourScore,
    otHomeScore: home.basketScore?.otScore,
    otAwayScore: guest.basketScore?.otScore,
    letGoal: lines?.letgoal ?? stored?.letGoal,
    explain: match.matchTips ?? (isOutdated ? undefined : stored?.explain),
  }
}
