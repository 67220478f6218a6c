import { definePort } from '#/platform/port.ts'

export interface SoundPort {
  /** Ends when the sound begins. Several sounds can play at the same time. */
  play(url: string): Promise<void>
}

/** Plays sounds in the page. The phone's shell allows this without a touch of the user. */
const bySoundElement = (): SoundPort => ({ play: (url) => new Audio(url).play() })

export const sound = definePort<SoundPort>({
  name: 'sound',
  phone: bySoundElement,
  browser: bySoundElement,
})
