export interface Page<T> {
  readonly PageIndex: number
  readonly PageCount: number
  readonly ResultList: readonly T[]
}

/** Pages count from 1, which is also asked for without a number, or by the word "null". */
export function pageOf<T>(list: readonly T[], index: string | undefined, size: number): Page<T> {
  const PageIndex = Number(index) || 1
  return {
    PageIndex,
    PageCount: Math.ceil(list.length / size),
    ResultList: list.slice((PageIndex - 1) * size, PageIndex * size),
  }
}
