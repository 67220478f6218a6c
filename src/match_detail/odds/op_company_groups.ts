import type { OpOddsModel } from '#/match_detail/odds/op_odds_model.ts'

/** The groups in which the user chooses bookmakers, in their order. */
export enum SelectOpCompanyFilterType {
  main = 0,
  exchange = 1,
  chinese = 2,
  number = 3,
  a2d = 4,
  e2h = 5,
  i2l = 6,
  m2p = 7,
  q2t = 8,
  u2z = 9,
}
const { chinese, number, a2d, e2h, i2l, m2p, q2t, u2z } = SelectOpCompanyFilterType

const initials: readonly (readonly [group: SelectOpCompanyFilterType, initial: RegExp])[] = [
  [chinese, /^[一-龥]/],
  [number, /^\d/],
  [a2d, /^[a-d]/i],
  [e2h, /^[e-h]/i],
  [i2l, /^[i-l]/i],
  [m2p, /^[m-p]/i],
  [q2t, /^[q-t]/i],
]

/**
 * The group for a name. "Ä" counts as "A". Names that fit no group stand in the last one, so that the user can still
 * choose them.
 */
function groupOfName(name: string): SelectOpCompanyFilterType {
  const bare = name.trim().normalize('NFKD')
  return initials.find(([, initial]) => initial.test(bare))?.[0] ?? u2z
}

/**
 * The bookmakers of each group, in the order of the groups' numbers. Main bookmakers and exchanges also stand in the
 * group of their names.
 */
export function groupCompanies(companies: readonly OpOddsModel[]): readonly (readonly OpOddsModel[])[] {
  const named = companies.map((company) => ({ company, group: groupOfName(company.companyName) }))
  return [
    companies.filter(({ isMain }) => isMain),
    companies.filter(({ isExchange }) => isExchange),
    ...[chinese, number, a2d, e2h, i2l, m2p, q2t, u2z].map((wanted) =>
      named.filter(({ group }) => group === wanted).map(({ company }) => company),
    ),
  ]
}
