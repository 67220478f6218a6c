/** The answer took too long. The server or phone may still do what it was asked for. */
export class NoAnswerError extends Error {
  readonly from: 'server' | 'phone'
  /** Ends when the late answer comes, even if that is an error. */
  readonly late: Promise<void>

  constructor(from: 'server' | 'phone', ms: number, late: Promise<void>) {
    super(`The ${from} has not answered within ${ms / 1000} s`)
    this.name = 'NoAnswerError'
    this.from = from
    this.late = late
  }
}

/** Waits for the answer. Fails with a `NoAnswerError` if it takes longer than this. */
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

/** The longest time that a user waits for a server. */
const patienceMs = 15_000

export const serverInTime = <T>(answer: Promise<T>): Promise<T> => inTime('server', patienceMs, answer)
