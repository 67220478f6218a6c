import { page } from '#/framework/vq_router2/page.ts'

export const MatchDatabaseBasketballDatabaseMain = page()('MatchDatabaseBasketballDatabaseMain')
