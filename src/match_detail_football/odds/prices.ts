/** Prices by the names of their cells. The names are in the order in which the prices are shown. */
export type Prices<Name extends string> = Readonly<Record<Name, number | undefined>>

/** The prices of a group. Undefined if the group isn't offered. */
export const pricesOf = <Name extends string>(
  names: readonly Name[],
  odds?: { readonly [N in Name]?: number },
): Prices<Name> | undefined =>
  odds && (Object.fromEntries(names.map((name) => [name, odds[name]])) as Prices<Name>)
