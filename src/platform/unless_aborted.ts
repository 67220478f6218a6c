/** What the work brings, or the signal's reason as soon as it ends: the work may go on, but nobody waits for it. */
export function unlessAborted<T>(work: Promise<T>, signal?: AbortSignal): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = () => reject(signal?.reason)
    if (signal?.aborted) stop()
    signal?.addEventListener('abort', stop)
    // The signal may live as long as the app, and would keep every outcome until then.
    const forget = () => signal?.removeEventListener('abort', stop)
    work.then(resolve, reject).finally(forget)
  })
}
