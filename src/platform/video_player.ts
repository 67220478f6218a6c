import { registerPlugin } from '@capacitor/core'
import { openVideoElement } from '#/platform/browser/video_element.ts'
import { type Box, followBox } from '#/platform/phone/follow_box.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'

export interface VideoSize {
  readonly width: number
  readonly height: number
}

export interface VideoPlayerOptions {
  /** The element in which the video is shown, as large as its proportions allow. */
  readonly container: HTMLElement
  /** Additional headers for the requests of the stream. In a browser they are ignored. */
  readonly headers?: Readonly<Record<string, string>>
  readonly isLooping?: boolean
  /** Called at the first picture, and when the size of the stream changes. */
  readonly onSize?: (size: VideoSize) => void
  readonly onPlaying?: () => void
  /** Called when the video plays without sound. Browsers allow no sound before the user has touched the page. */
  readonly onSilenced?: () => void
  /** Called when the stream can't be played, breaks off, or stands still for too long. */
  readonly onFailed?: () => void
}

export interface VideoPlayer {
  /** Ends before the video plays. `onPlaying` reports when it does. */
  play(url: string): Promise<void>
  setMuted(isMuted: boolean): void
  pause(): void
  /** Goes on after a pause. */
  resume(): void
  getSize(): Promise<VideoSize | undefined>
  dispose(): void
}

export interface VideoPlayersPort {
  open(options: VideoPlayerOptions): VideoPlayer
}

/** The native half. It shows videos under the app's page. */
interface VideoPlayersPlugin extends EventPlugin {
  open(options: { player: string; headers: object; isLooping: boolean }): Promise<void>
  place(options: { player: string } & Box): Promise<void>
  play(options: { player: string; url: string }): Promise<void>
  setMuted(options: { player: string; isMuted: boolean }): Promise<void>
  pause(options: { player: string }): Promise<void>
  resume(options: { player: string }): Promise<void>
  getSize(options: { player: string }): Promise<Partial<VideoSize>>
  dispose(options: { player: string }): Promise<void>
}

type VideoEvent = { player: string } & (
  | { event: 'playing' }
  | { event: 'failed' }
  | ({ event: 'size' } & VideoSize)
)

function onPhone(): VideoPlayersPort {
  const plugin = registerPlugin<VideoPlayersPlugin>('VideoPlayers')
  let opened = 0
  return {
    open({ container, headers = {}, isLooping = false, onSize, onPlaying, onFailed }) {
      const player = String(++opened)
      void plugin.open({ player, headers, isLooping })
      const stopFollowing = followBox(container, (box) => void plugin.place({ player, ...box }))
      const stopListening = listenToPlugin<VideoEvent>(plugin, 'video', (it) => {
        if (it.player !== player) return
        if (it.event === 'playing') onPlaying?.()
        else if (it.event === 'failed') onFailed?.()
        else onSize?.({ width: it.width, height: it.height })
      })
      return {
        play: (url) => plugin.play({ player, url }),
        setMuted: (isMuted) => void plugin.setMuted({ player, isMuted }),
        pause: () => void plugin.pause({ player }),
        resume: () => void plugin.resume({ player }),
        async getSize() {
          const { width, height } = await plugin.getSize({ player })
          return width && height ? { width, height } : undefined
        },
        dispose() {
          stopFollowing()
          stopListening()
          void plugin.dispose({ player })
        },
      }
    },
  }
}

const byVideoElement = (): VideoPlayersPort => ({ open: openVideoElement })

export const videoPlayers = definePort<VideoPlayersPort>({
  name: 'videoPlayers',
  phone: onPhone,
  browser: byVideoElement,
  plugin: 'VideoPlayers',
  withoutPlugin: byVideoElement,
})
