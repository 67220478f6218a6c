/** Prices by the names of their cells, in the order in which they are shown. */
export type Prices<Name extends string> = Readonly<Record<Name, number | undefined>>

/** Nothing for a group that isn't offered. */
export const pricesOf = <Name extends string>(
  names: readonly Name[],
  odds?: { readonly [N in Name]?: number },
): Prices<Name> | undefined =>
  odds && (Object.fromEntries(names.map((name) => [name, odds[name]])) as Prices<Name>)
