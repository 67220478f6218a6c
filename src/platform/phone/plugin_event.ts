import type { PluginListenerHandle } from '@capacitor/core'
import type { Stop } from '#/platform/listeners.ts'

/** A native plugin that reports events by name. */
export interface EventPlugin {
  addListener(event: string, listener: (value: never) => void): Promise<PluginListenerHandle>
}

/** The shell tells only later how to end a subscription; nothing is heard after the caller has stopped. */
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
