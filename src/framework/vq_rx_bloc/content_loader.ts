import { filter, firstValueFrom, map } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Empty, EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Complete, InProgress, type Progress } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Gets the error or the `Failure` of a load. It is called just before the load is reported as failed. */
export type OnLoadError = (error: unknown) => void

/** The answer of a service: the data, alone or in a `Result`. If the promise is rejected, the load has failed. */
export type Loaded<D> = Promise<D | Result<D>>

/**
 * Loads data `D` and turns them into the content `C` of a view. Also tells what the view shows while there is no
 * content. If a new load begins while another one is running, the answer of the earlier one is ignored.
 */
export class ContentLoader<C, D> implements IDispose {
  readonly progress = new ValueSubject<Progress<D> | undefined>(undefined)
  readonly content: SeededSubject<C>
  readonly emptyState: SeededSubject<EmptyState<NonNullable<C>>>
  #lastAnswer: Moment | undefined

  constructor(seed: C, onEmptyState?: () => void) {
    this.content = new ValueSubject(seed, () => this.showEmptyState())
    this.emptyState = new ValueSubject<EmptyState<NonNullable<C>>>(new EmptyLoading(), onEmptyState)
  }

  /** The time when the last successful load ended. */
  get lastAnswer(): Moment | undefined {
    return this.#lastAnswer
  }

  get isLoading(): boolean {
    return this.progress.value instanceof InProgress
  }

  /** `take` turns the data into the new content. If it returns nothing, the content stays the same. */
  load(fetch: () => Loaded<D>, take: (data: D) => C | undefined, onError?: OnLoadError): Promise<Result<D>> {
    if (this.content.closed) return Promise.resolve(new Failure({ error: new Error('Already disposed') }))
    void this.run(fetch, take, onError)
    return this.outcome()
  }

  /** The result of the running load. If a newer load replaces it, the result of that one. */
  outcome(): Promise<Result<D>> {
    return firstValueFrom(
      this.progress.pipe(
        filter((progress) => progress instanceof Complete),
        map((complete) => complete.result),
      ),
    )
  }

  /** Doesn't close `progress`, so that code that waits for a running load still gets its result. */
  dispose(): void {
    this.content.close()
    this.emptyState.close()
  }

  private async run(fetch: () => Loaded<D>, take: (data: D) => C | undefined, onError?: OnLoadError) {
    const start = new InProgress()
    this.report(start)
    try {
      const answer = await fetch()
      if (answer instanceof Failure) throw answer
      const success = answer instanceof Success ? answer : new Success(answer)
      if (this.progress.value !== start) return
      this.#lastAnswer = new Moment()
      this.report(new Complete(success), take(success.data))
    } catch (error) {
      if (this.progress.value !== start) return
      // Runs in a microtask. If it throws, the load still ends.
      if (onError && !this.content.closed) queueMicrotask(() => onError(error))
      this.report(new Complete(Failure.from(error)))
    }
  }

  private report(progress: Progress<D>, content?: C): void {
    this.progress.next(progress)
    if (content !== undefined) this.content.next(content)
    else if (!isShown(this.content.value)) this.showEmptyState()
  }

  private showEmptyState(): void {
    this.emptyState.next(emptyStateOf(this.content.value, this.progress.value))
  }
}

/** Tells what a view shows for this content, at this point of its load. */
export function emptyStateOf<C>(content: C, progress?: Progress<unknown>): EmptyState<NonNullable<C>> {
  if (isShown(content)) return new HasContent(content)
  if (!(progress instanceof Complete)) return new EmptyLoading()
  return progress.result instanceof Failure
    ? new EmptyFailure(progress.result.message || undefined, progress.result.error)
    : new Empty()
}

/** Whether there is something to show. An empty list doesn't count. */
function isShown<C>(content: C): content is NonNullable<C> {
  if (Array.isArray(content)) return content.length > 0
  if (content instanceof Set) return content.size > 0
  return content !== undefined && content !== null
}
