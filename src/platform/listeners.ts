/** Ends what was begun by the call that returned this function. */
export type Stop = () => void

/** A set of listeners. Each is called until it is removed by the function that `add` returns. */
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
