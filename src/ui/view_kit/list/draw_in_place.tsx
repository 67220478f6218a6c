import { Fragment, type ReactNode } from 'react'

/** For what has no name of its own, such as the records that speak for an author: two may read the same. */
export const drawInPlace = <T,>(items: readonly T[], draw: (item: T) => ReactNode) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: each is known by its place.
  items.map((item, index) => <Fragment key={index}>{draw(item)}</Fragment>)
