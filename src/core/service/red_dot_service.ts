/*
 * Keeps the list of red dots up to date while a user is logged in. A token wakes the loop, which
 * calls ask now and then at each interval; losing the token empties the list. refresh wakes the
 * same loop, so requests go through ask in either case. clean removes a type on the phone alone
 * and notes it in cleaned, which ask uses to filter the answer under way.
 */
import type { Subscription } from 'rxjs'
import type { IRedDotService, RedDotModel } from '#/core/contract/red_dot_service.ts'
import type { RedDotType } from '#/core/type/red_dot_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const refreshIntervalMs = 60_000

export class RedDotService implements IRedDotService, IDispose {
  readonly redDotListController = new ValueSubject<RedDotModel[]>([])
  private readonly authenticationToken: ValueSubject<string | undefined>
  private readonly fetchRedDots: () => Promise<Result<RedDotModel[]>>
  private readonly loop: Loop
  private readonly subscription: Subscription
  /** The red dots that were removed since the last request was sent. Its answer may still contain them. */
  private readonly cleaned = new Set<RedDotType>()

  constructor(
    authenticationToken: ValueSubject<string | undefined>,
    fetchRedDots: () => Promise<Result<RedDotModel[]>>,
    logger: ILogger,
  ) {
    this.authenticationToken = authenticationToken
    this.fetchRedDots = fetchRedDots
    this.loop = new Loop(
      logger,
      () => refreshIntervalMs,
      () => this.ask(),
    )
    // Subscribed after the loop is built, since the callback uses it and may run during the
    // subscription.
    this.subscription = authenticationToken.subscribe((token) => {
      if (token) this.loop.wake()
      else this.redDotListController.next([])
    })
  }

  clean(type: RedDotType): void {
    // Noted as well as filtered out, because an answer already on its way may still list this
    // type.
    this.cleaned.add(type)
    this.redDotListController.next(this.redDotListController.value.filter((redDot) => redDot.type !== type))
  }

  refresh(): void {
    this.loop.wake()
  }

  dispose(): void {
    this.loop.dispose()
    this.subscription.unsubscribe()
    this.redDotListController.close()
  }

  private async ask(): Promise<void> {
    const token = this.authenticationToken.value
    // The loop can also run while nobody is logged in; then there is nothing to ask.
    if (!token) return
    // Emptied right before the request, with no await in between. Removals from here on hide a dot
    // in this answer, and the next request starts afresh.
    this.cleaned.clear()
    const result = await this.fetchRedDots()
    // If the user has logged out meanwhile, their red dots are dropped. Those of the next user are loaded at once.
    const isSameUser = token === this.authenticationToken.value
    // A Failure leaves the list as it was. If message was removed during the request, an answer
    // with message and guessFollow shows guessFollow alone.
    if (isSameUser && result instanceof Success)
      this.redDotListController.next(result.data.filter(({ type }) => !this.cleaned.has(type)))
  }
}
