import { Fragment, type ReactNode } from 'react'

/** Draws items that can't be told apart by a key, such as an author's records: two of them may have the same text. */
export const drawInPlace = <T,>(items: readonly T[], draw: (item: T) => ReactNode) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: each item is identified by its place.
  items.map((item, index) => <Fragment key={index}>{draw(item)}</Fragment>)
