import { HttpResponseException } from '#/core/http/http_errors.ts'
import { flag, recordOf } from '#/core/json/read_json.ts'
import { dataOrThrow, Failure, type Result } from '#/framework/vq/result.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { serverInTime } from '#/platform/in_time.ts'

export interface MatchAlertsOptions {
  storage: IStorage
  storageKey: string
  tellServer: (matchId: number, isOn: boolean) => Promise<Result>
}

/**
 * Tells the server for which matches this device wants alerts.
 *
 * A request that has failed may still have reached the server, and a slow request may reach it after a later one. So
 * the latest choice for a match is stored as due until the server has answered it and no other request for that match
 * was running.
 */
export class MatchAlerts {
  private readonly options: MatchAlertsOptions
  /**
   * The running requests of each match. `isConfused` means that some have overlapped, so the server may have got them
   * in another order.
   */
  private readonly talks = new Map<number, { requests: number; isConfused: boolean }>()

  constructor(options: MatchAlertsOptions) {
    this.options = options
  }

  /** The choices that the server may not know yet, including those from earlier runs of the app. */
  get due(): [matchId: number, isOn: boolean][] {
    return Object.entries(this.read()).map(([id, isOn]) => [Number(id), isOn])
  }

  /** Throws if the server refuses or doesn't answer in time. */
  async set(matchId: number, isOn: boolean): Promise<void> {
    this.write({ ...this.read(), [matchId]: isOn })
    dataOrThrow(await serverInTime(this.tell(matchId, isOn)))
  }

  /** Sends the latest choice again, unless a request for the match is running. */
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
    return storage.get(storageKey, recordOf(flag)) ?? {}
  }

  private write(due: Record<number, boolean>): void {
    const { storage, storageKey } = this.options
    if (Object.keys(due).length > 0) storage.put(storageKey, due)
    else storage.remove(storageKey)
  }
}
