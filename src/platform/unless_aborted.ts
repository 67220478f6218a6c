/** Waits for the work. Fails with the signal's reason as soon as that is aborted, although the work may go on. */
export function unlessAborted<T>(work: Promise<T>, signal?: AbortSignal): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = () => reject(signal?.reason)
    if (signal?.aborted) stop()
    signal?.addEventListener('abort', stop)
    // The signal may exist as long as the app does. With the listener, it would keep the outcome in memory.
    const forget = () => signal?.removeEventListener('abort', stop)
    work.then(resolve, reject).finally(forget)
  })
}
