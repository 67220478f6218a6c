import { HttpResponseException } from '#/core/http/http_errors.ts'
import { dataOrThrow, Failure, type Result } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { serverInTime } from '#/platform/in_time.ts'

export interface MatchAlertsOptions {
  storage: IStorage
  storageKey: string
  tellServer: (matchId: number, isOn: boolean) => Promise<Result>
}

/**
 * Tells the server for which matches this device wants alerts. A request that has failed may have arrived all the same,
 * and one without an answer may still do so after a later one. So the last word on a match stays due until it has been
 * answered with nothing else on its way.
 */
export class MatchAlerts {
  private readonly options: MatchAlertsOptions
  /** The requests that are on their way, for each match. */
  private readonly talks = new Map<number, { requests: number; isConfused: boolean }>()

  constructor(options: MatchAlertsOptions) {
    this.options = options
  }

  /** What the server may not know yet, also from before the app was ended. */
  get due(): [matchId: number, isOn: boolean][] {
    return Object.entries(this.read()).map(([id, isOn]) => [Number(id), isOn])
  }

  /** Throws the failure, or that there was no answer in time. */
  async set(matchId: number, isOn: boolean): Promise<void> {
    this.write({ ...this.read(), [matchId]: isOn })
    dataOrThrow(await serverInTime(this.tell(matchId, isOn)))
  }

  /** Says the last word again, unless something is on its way. */
  async repeat(matchId: number): Promise<void> {
    const isOn = this.read()[matchId]
    if (isOn !== undefined && !this.talks.has(matchId)) await this.tell(matchId, isOn)
  }

  private async tell(matchId: number, isOn: boolean): Promise<Result> {
    const talk = this.talks.get(matchId) ?? { requests: 0, isConfused: false }
    this.talks.set(matchId, talk)
    talk.isConfused ||= talk.requests > 0
    talk.requests++
    const answer = await this.options.tellServer(matchId, isOn)
    talk.requests--
    if (talk.requests > 0) return answer
    this.talks.delete(matchId)
    if (talk.isConfused) void this.repeat(matchId)
    else if (!(answer instanceof Failure) || answer.error instanceof HttpResponseException)
      this.settle(matchId)
    return answer
  }

  private settle(matchId: number): void {
    const { [matchId]: _settled, ...others } = this.read()
    this.write(others)
  }

  private read(): Record<number, boolean> {
    const { storage, storageKey } = this.options
    return storage.get(storageKey, (json) => json as Record<number, boolean>) ?? {}
  }

  private write(due: Record<number, boolean>): void {
    const { storage, storageKey } = this.options
    if (Object.keys(due).length > 0) storage.put(storageKey, due)
    else storage.remove(storageKey)
  }
}
