/*
 * Converts the items of a loaded page and keeps its next index, while a failure passes through
 * unchanged.
 */
import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

export const mapPage = <T, R>(result: Result<Paging<T>>, convert: (item: T) => R): Result<Paging<R>> =>
  result instanceof Failure
    ? result
    : new Success(new Paging(result.data.items.map(convert), result.data.nextPageIndex))
