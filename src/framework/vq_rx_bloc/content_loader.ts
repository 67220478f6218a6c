import { filter, firstValueFrom, map } from 'rxjs'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Empty, EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { Complete, InProgress, type Progress } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

/** Is given what a load threw, or its `Failure`, before the load is reported as failed. */
export type OnLoadError = (error: unknown) => void

/** Data as a service hands it out, in a `Result`, or bare. What is thrown counts as a failure. */
export type Loaded<D> = Promise<D | Result<D>>

/**
 * Loads data `D` into the content `C` of a view, and tells what the view shows while it has none. A new load takes the
 * place of one that is still running, whose answer then changes nothing.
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

  /** The end of the last successful load. */
  get lastAnswer(): Moment | undefined {
    return this.#lastAnswer
  }

  get isLoading(): boolean {
    return this.progress.value instanceof InProgress
  }

  /** `take` turns the data into the new content; when it gives none, the content stays. */
  load(fetch: () => Loaded<D>, take: (data: D) => C | undefined, onError?: OnLoadError): Promise<Result<D>> {
    if (this.content.closed) return Promise.resolve(new Failure({ error: new Error('Already disposed') }))
    void this.run(fetch, take, onError)
    return this.outcome()
  }

  /** Of the load that is running or, if it is overtaken, of the newest. */
  outcome(): Promise<Result<D>> {
    return firstValueFrom(
      this.progress.pipe(
        filter((progress) => progress instanceof Complete),
        map((complete) => complete.result),
      ),
    )
  }

  /** The progress stays open: whoever awaits a running load still gets its outcome. */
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
      // Told like a listener, in a microtask: what it throws must not keep the load from ending.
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

/** What stands for content at this point of its load. */
export function emptyStateOf<C>(content: C, progress?: Progress<unknown>): EmptyState<NonNullable<C>> {
  if (isShown(content)) return new HasContent(content)
  if (!(progress instanceof Complete)) return new EmptyLoading()
  return progress.result instanceof Failure
    ? new EmptyFailure(progress.result.message || undefined, progress.result.error)
    : new Empty()
}

/** An empty list is content of which there is nothing to show. */
function isShown<C>(content: C): content is NonNullable<C> {
  if (Array.isArray(content)) return content.length > 0
  if (content instanceof Set) return content.size > 0
  return content !== undefined && content !== null
}
