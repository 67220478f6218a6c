import type { OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

/** As the choice is stored. */
export const idOf = ({ companyId }: OpOddsModel): string => String(companyId)

/**
 * The bookmakers ticked for a match, out of a choice that holds for every match: bookmakers that this one lacks stay
 * chosen, and count for nothing here.
 */
export class OpCompanyChoice {
  private readonly companies: readonly OpOddsModel[]
  private readonly ids: ReadonlySet<string>

  private constructor(companies: readonly OpOddsModel[], ids: Iterable<string>) {
    this.companies = companies
    this.ids = new Set(ids)
  }

  /** With nothing stored, all are ticked. */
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

  /** What to store, or nothing when it is what it was. An empty list means all, also those of other matches. */
  changesFrom(before: OpCompanyChoice): readonly string[] | undefined {
    if (this.ids.size === before.ids.size && [...this.ids].every((id) => before.ids.has(id))) return undefined
    return this.hasAll(this.companies) ? [] : [...this.ids]
  }
}
