import type { OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

/** A bookmaker's id in the form that is stored. */
export const idOf = ({ companyId }: OpOddsModel): string => String(companyId)

/**
 * The bookmakers that are ticked for a match. The stored choice holds for all matches. So bookmakers that this match
 * lacks stay chosen, but don't count here.
 */
export class OpCompanyChoice {
  private readonly companies: readonly OpOddsModel[]
  private readonly ids: ReadonlySet<string>

  private constructor(companies: readonly OpOddsModel[], ids: Iterable<string>) {
    this.companies = companies
    this.ids = new Set(ids)
  }

  /** Reads the stored choice. If nothing is stored, all bookmakers are ticked. */
  static of(companies: readonly OpOddsModel[], stored: readonly string[]): OpCompanyChoice {
    return new OpCompanyChoice(companies, stored.length > 0 ? stored : companies.map(idOf))
  }

  get count(): number {
    return this.companies.filter((company) => this.has(company)).length
  }

  has(company: OpOddsModel): boolean {
    return this.ids.has(idOf(company))
  }

  hasAll(companies: readonly OpOddsModel[]): boolean {
    return companies.every((company) => this.has(company))
  }

  with(companies: readonly OpOddsModel[], isTicked: boolean): OpCompanyChoice {
    const ids = companies.map(idOf)
    const others = [...this.ids].filter((id) => !ids.includes(id))
    return new OpCompanyChoice(this.companies, isTicked ? [...this.ids, ...ids] : others)
  }

  /**
   * The ids to store, or undefined if nothing has changed. An empty list means all bookmakers, also those of other
   * matches.
   */
  changesFrom(before: OpCompanyChoice): readonly string[] | undefined {
    if (this.ids.size === before.ids.size && [...this.ids].every((id) => before.ids.has(id))) return undefined
    return this.hasAll(this.companies) ? [] : [...this.ids]
  }
}
