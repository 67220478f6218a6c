import { page } from '#/framework/vq_router2/page.ts'

export const MatchDatabaseFootballDatabaseMain = page()('MatchDatabaseFootballDatabaseMain')
