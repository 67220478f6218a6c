import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { EmptyFailure, EmptyLoading, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { Moment } from '#/framework/vq/moment.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { type LiveMatch, LiveRequest, type LiveRhythm } from '#/match_detail/live/live_request.ts'

/**
 * The requests of one view of a running match. They are repeated while the view is visible:
 *
 * this.live = new LiveRequests(it, { phase: () => livePhase(…), isFinal: () => … })
 * this.score = this.live.add((language) => remote.fetchNow(language, …), (reply) => this.takeScore(reply))
 */
export class LiveRequests implements IDispose {
  /** Has content as soon as one of the requests has been answered. Shows a failure only if all of them have failed. */
  readonly state: SeededSubject<EmptyState> = new ValueSubject<EmptyState>(new EmptyLoading())
  private readonly requests: LiveRequest[] = []
  private readonly context: ConstructorParameters<typeof LiveRequest>[2]

  constructor(services: ObjectContainer, match: LiveMatch) {
    const { languageType } = services.getRequired(IAppService)
    this.context = {
      match,
      language: () => languageType.value ?? LanguageType.mandarin,
      logger: services.getRequired(ILogger),
      onState: () => this.tellState(),
    }
  }

  /** Adds a request. `take` gets each new reply, but never a reply that is older than the last one it got. */
  add<T>(
    ask: (language: LanguageType) => Promise<Result<T>>,
    take: (data: T) => void,
    rhythm?: LiveRhythm,
  ): LiveRequest<T> {
    const request = new LiveRequest(ask, take, this.context, rhythm)
    this.requests.push(request as LiveRequest)
    return request
  }

  /** Sends all requests at once, and then as often as there can be news, until the returned function is called. */
  watch(): () => void {
    for (const request of this.requests) request.start()
    return () => {
      for (const request of this.requests) request.stop()
    }
  }

  /** The time of the last reply to any of the requests. */
  get lastAnswer(): Moment | undefined {
    const answers = this.requests.flatMap(({ lastAnswer }) => lastAnswer ?? [])
    return answers.sort((a, b) => a.ageMs - b.ageMs)[0]
  }

  /** Sends all requests again, for a pull or a tap on a failure. Gives a failure if any of them fails. */
  async refresh(): Promise<Result> {
    const due = this.requests.filter(({ isDone }) => !isDone)
    const results = await Promise.all(due.map((request) => request.renew()))
    return results.find((result) => result instanceof Failure) ?? new Success()
  }

  dispose(): void {
    for (const request of this.requests) request.dispose()
    this.state.close()
  }

  private tellState(): void {
    const states = this.requests.map((request) => request.state.value)
    const awaited = this.requests.filter(({ isDone }) => !isDone).map((request) => request.state.value)
    const state =
      states.find((it) => it instanceof HasContent) ??
      awaited.find((it) => it instanceof EmptyLoading) ??
      awaited.find((it) => it instanceof EmptyFailure)
    if (state && state.constructor !== this.state.value.constructor) this.state.next(state)
  }
}
