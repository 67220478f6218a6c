import { page } from '#/framework/vq_router2/page.ts'

/** The scores tab of the home page. */
export const MatchScoreScoreMain = page()('MatchScoreScoreMain')

export const MatchScoreSettingMain = page()('MatchScoreSettingMain')
