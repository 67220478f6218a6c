/** Nobody has answered in time. What was asked for may still be done. */
export class NoAnswerError extends Error {
  readonly from: 'server' | 'phone'
  /** Ends with the late answer, whatever it is. */
  readonly late: Promise<void>

  constructor(from: 'server' | 'phone', ms: number, late: Promise<void>) {
    super(`The ${from} has not answered within ${ms / 1000} s`)
    this.name = 'NoAnswerError'
    this.from = from
    this.late = late
  }
}

/** The answer, or a `NoAnswerError` once the time is over. */
export async function inTime<T>(from: 'server' | 'phone', ms: number, answer: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const silence = new Promise<never>((_resolve, reject) => {
    const late = answer.then(
      () => {},
      () => {},
    )
    timer = setTimeout(() => reject(new NoAnswerError(from, ms, late)), ms)
  })
  try {
    return await Promise.race([answer, silence])
  } finally {
    clearTimeout(timer)
  }
}

/** Longer nobody waits for a server. */
const patienceMs = 15_000

export const serverInTime = <T>(answer: Promise<T>): Promise<T> => inTime('server', patienceMs, answer)
