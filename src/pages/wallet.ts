import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, page } from '#/framework/vq_router2/page.ts'

export const MyCoupon = page()('MyCoupon')

/** What members see of a match, in the match's page. */
export const MatchDetailVip = page()('MatchDetailVip', { sportsType: member(SportsType), scheduleId: int })
