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

  /**
   * Tells the server, and then changes the phone. Throws if the server refuses or doesn't answer in time. The choice is
   * due until both are done, so that the next start of the app can finish it.
   */
  async set(matchId: number, isOn: boolean, changePhone?: () => Promise<void>): Promise<void> {
    void this.makeDue([matchId], isOn)
    const end = this.begin(matchId)
    const answer = this.options.tellServer(matchId, isOn)
    try {
      dataOrThrow(await serverInTime(answer))
      await changePhone?.()
    } finally {
      void answer.then(end)
    }
  }

  /** Makes a choice due without telling the server yet. Resolves when it is stored. */
  async makeDue(matchIds: readonly number[], isOn: boolean): Promise<void> {
    if (matchIds.length === 0) return
    await this.write({ ...this.read(), ...Object.fromEntries(matchIds.map((id) => [id, isOn])) })
  }

  /** Replaces an earlier choice that is still due. Does nothing if none is. */
  replaceDue(matchId: number, isOn: boolean): void {
    if (this.read()[matchId] !== undefined) void this.makeDue([matchId], isOn)
  }

  /** Sends the latest choice again, unless a request for the match is running. */
  async repeat(matchId: number): Promise<void> {
    const isOn = this.read()[matchId]
    if (isOn === undefined || this.talks.has(matchId)) return
    const end = this.begin(matchId)
    end(await this.options.tellServer(matchId, isOn))
  }

  /** Call this before a request, and the returned function with its answer. */
  private begin(matchId: number): (answer: Result) => void {
    const talk = this.talks.get(matchId) ?? { requests: 0, isConfused: false }
    this.talks.set(matchId, talk)
    talk.isConfused ||= talk.requests > 0
    talk.requests++
    return (answer) => {
      talk.requests--
      if (talk.requests > 0) return
      this.talks.delete(matchId)
      if (talk.isConfused) void this.repeat(matchId)
      else if (!(answer instanceof Failure) || answer.error instanceof HttpResponseException)
        this.settle(matchId)
    }
  }

  private settle(matchId: number): void {
    const { [matchId]: _settled, ...others } = this.read()
    void this.write(others)
  }

  private read(): Record<number, boolean> {
    const { storage, storageKey } = this.options
    return storage.get(storageKey, recordOf(flag)) ?? {}
  }

  private write(due: Record<number, boolean>): Promise<boolean> {
    const { storage, storageKey } = this.options
    return Object.keys(due).length > 0 ? storage.put(storageKey, due) : storage.remove(storageKey)
  }
}
