import type { IBasketballDAO, StoredBasketballMatch } from '#/core/contract/match_store.ts'
import { SportDAO } from '#/core/match_db/sport_dao.ts'

export class BasketballDAO extends SportDAO<StoredBasketballMatch> implements IBasketballDAO {
  protected readonly databaseName = 'Basketball'
}
