import { useEffect, useEffectEvent } from 'react'
import type { Progress } from '#/framework/vq/progress.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

/** Starts the first load, unless it has been started already. */
export function useFirstLoad(
  progress: ValueSubject<Progress<unknown> | undefined>,
  load: () => unknown,
): void {
  const start = useEffectEvent(load)
  useEffect(() => {
    if (!progress.value) start()
  }, [progress])
}
