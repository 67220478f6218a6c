/**
 * Lets a page reload the lists within it at once. Each list registers under a name of its own. The app's own pages use
 * `RefreshEventBus`.
 */
export class RefreshNotify {
  private readonly callbacks = new Map<string, () => unknown>()

  /** Replaces an earlier callback of the same name. */
  registerRefreshCallback(name: string, callback: () => unknown): void {
    this.callbacks.delete(name)
    this.callbacks.set(name, callback)
  }

  notifyRefresh(): void {
    for (const refresh of [...this.callbacks.values()]) void refresh()
  }
}
