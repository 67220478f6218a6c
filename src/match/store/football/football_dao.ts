/*
 * Extends the shared `SportDAO` with a second table for countries. They are stored through
 * `insertCountryList`, and `fill` attaches them to the matches of a read that asks for them.
 */
import type { DbContext } from '#/core/sqlite/db_context.ts'
import { Repository } from '#/core/sqlite/repository.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { countryTable, matchTable } from '#/match/store/football/tables.ts'
import type {
  IFootballDAO,
  MatchReadOptions,
  StoredCountry,
  StoredFootballMatch,
} from '#/match/store/match_store.ts'
import { SportDAO } from '#/match/store/sport_dao.ts'

export class FootballDAO extends SportDAO<StoredFootballMatch> implements IFootballDAO {
  protected readonly databaseName = 'Football'
  private readonly countries: Repository<StoredCountry>

  constructor(context: DbContext, logger: ILogger) {
    super(context, logger, matchTable)
    this.countries = new Repository(context, logger, countryTable)
  }

  insertCountryList(countries: Iterable<StoredCountry>): Promise<void> {
    return this.write(() => this.countries.batchInsert(countries))
  }

  protected override async fill(
    matches: readonly StoredFootballMatch[],
    options: MatchReadOptions,
  ): Promise<void> {
    // This comes before the early return, so that reads without countries also get what the base
    // class fills in.
    await super.fill(matches, options)
    if (!options.isIncludeCountry) return
    // Matches without a country id add nothing to the lookup.
    const countries = await this.countries.mapByIds(matches.flatMap(({ countryId }) => countryId ?? []))
    for (const match of matches) {
      // The match object itself is changed. If its country isn't stored, `get` gives undefined.
      if (match.countryId !== undefined) match.country = countries.get(match.countryId)
    }
  }
}
