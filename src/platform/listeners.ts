/** Ends what the call that gave it has begun. */
export type Stop = () => void

/** Those who want to hear of something, each until it stops. */
export class Listeners<T = void> {
  private readonly all = new Set<{ readonly hear: (value: T) => void }>()

  add(hear: (value: T) => void): Stop {
    const listener = { hear }
    this.all.add(listener)
    return () => this.all.delete(listener)
  }

  tell(value: T): void {
    for (const { hear } of [...this.all]) hear(value)
  }
}
