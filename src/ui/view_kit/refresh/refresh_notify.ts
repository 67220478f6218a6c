import type { ILogger } from '#/framework/vq/logger.ts'
import { Failure } from '#/framework/vq/result.ts'

/** Lets a page refresh the lists that it contains. */
export class RefreshNotify {
  private readonly registrations = new Map<string, { readonly refresh: () => unknown }>()
  private readonly logger: ILogger

  constructor(logger: ILogger) {
    this.logger = logger
  }

  /** Takes the place of an older callback of this name. A list ends its registration when it goes. */
  registerRefreshCallback(name: string, refresh: () => unknown): () => void {
    const registration = { refresh }
    this.registrations.delete(name)
    this.registrations.set(name, registration)
    return () => {
      if (this.registrations.get(name) === registration) this.registrations.delete(name)
    }
  }

  /** Fails when every list did. */
  notifyRefresh(): Promise<void> {
    const done = this.refreshAll()
    // Who doesn't wait for it need not care: every failure is logged.
    done.catch(() => {})
    return done
  }

  private async refreshAll(): Promise<void> {
    const refreshes = Array.from(this.registrations, ([name, { refresh }]) => this.isRefreshed(name, refresh))
    const outcomes = await Promise.all(refreshes)
    if (outcomes.length > 0 && !outcomes.includes(true)) throw new Error('Nothing could be refreshed')
  }

  private async isRefreshed(name: string, refresh: () => unknown): Promise<boolean> {
    try {
      const outcome = await refresh()
      if (outcome instanceof Failure) throw outcome
      return true
    } catch (error) {
      this.logger.e(`${name} could not be refreshed`, error)
      return false
    }
  }
}
