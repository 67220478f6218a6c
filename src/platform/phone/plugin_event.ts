import type { PluginListenerHandle } from '@capacitor/core'
import type { Stop } from '#/platform/listeners.ts'

/** A native plugin that reports events by name. */
export interface EventPlugin {
  addListener(event: string, listener: (value: never) => void): Promise<PluginListenerHandle>
}

/**
 * Listens to an event of a plugin until the caller stops it. The shell needs a moment to end a subscription, but `hear`
 * is no longer called from then on.
 */
export function listenToPlugin<T>(plugin: EventPlugin, event: string, hear: (value: T) => void): Stop {
  let isStopped = false
  const subscription = plugin.addListener(event, (value: T) => {
    if (!isStopped) hear(value)
  })
  return () => {
    isStopped = true
    void subscription.then((it) => it.remove())
  }
}
