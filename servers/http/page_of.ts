export interface Page<T> {
  readonly PageIndex: number
  readonly PageCount: number
  readonly ResultList: readonly T[]
}

/** One page of a list. Pages count from 1. A request without a number, or with the word "null", gets the first. */
export function pageOf<T>(list: readonly T[], index: string | undefined, size: number): Page<T> {
  const PageIndex = Number(index) || 1
  return {
    PageIndex,
    PageCount: Math.ceil(list.length / size),
    ResultList: list.slice((PageIndex - 1) * size, PageIndex * size),
  }
}
