import { definePort } from '#/platform/port.ts'

export interface SoundPort {
  /** Ends when the sound has begun. Sounds that overlap play together. */
  play(url: string): Promise<void>
}

/** The web view plays sounds as well as a native player, once the shell lets it do so without a touch. */
const bySoundElement = (): SoundPort => ({ play: (url) => new Audio(url).play() })

export const sound = definePort<SoundPort>({
  name: 'sound',
  phone: bySoundElement,
  browser: bySoundElement,
})
