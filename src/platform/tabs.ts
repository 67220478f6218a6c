import { Listeners, type Stop } from '#/platform/listeners.ts'
import { definePort } from '#/platform/port.ts'

/** Sends messages to other browser tabs in which the app is open. On a phone there are none. */
export interface TabsPort {
  /** Sends a message to the listeners of this topic in all other tabs. The message has to be plain data. */
  tell(topic: string, message?: unknown): void
  onMessage(topic: string, hear: (message: unknown) => void): Stop
}

interface Letter {
  readonly topic: string
  readonly message: unknown
}

function inBrowser(): TabsPort {
  const channel = new BroadcastChannel('kairon')
  const letters = new Listeners<Letter>()
  channel.onmessage = ({ data }: MessageEvent<Letter>) => letters.tell(data)
  return {
    tell: (topic, message) => channel.postMessage({ topic, message } satisfies Letter),
    onMessage: (topic, hear) =>
      letters.add((letter) => {
        if (letter.topic === topic) hear(letter.message)
      }),
  }
}

export const tabs = definePort<TabsPort>({
  name: 'tabs',
  phone: () => ({ tell: () => {}, onMessage: () => () => {} }),
  browser: inBrowser,
})
