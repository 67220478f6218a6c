import type { VideoPlayer, VideoPlayerOptions } from '#/platform/video_player.ts'

/** If a stream stands still for this long, it has failed. The browser itself would wait forever. */
const longestStallMs = 10_000

export function openVideoElement({
  container,
  isLooping = false,
  onSize,
  onPlaying,
  onSilenced,
  onFailed,
}: VideoPlayerOptions): VideoPlayer {
  const video = document.createElement('video')
  video.style.cssText = 'display: block; width: 100%; height: 100%; background: #000; object-fit: contain'
  video.loop = isLooping
  video.playsInline = true
  const size = () => (video.videoWidth ? { width: video.videoWidth, height: video.videoHeight } : undefined)
  video.onresize = () => {
    const now = size()
    if (now) onSize?.(now)
  }
  let stall: ReturnType<typeof setTimeout> | undefined
  const endStall = () => clearTimeout(stall)
  const beginStall = () => {
    endStall()
    if (!video.paused) stall = setTimeout(() => onFailed?.(), longestStallMs)
  }
  video.onwaiting = beginStall
  video.onpause = endStall
  video.onplaying = () => {
    endStall()
    onPlaying?.()
  }
  video.onerror = () => {
    endStall()
    onFailed?.()
  }
  container.append(video)

  async function start() {
    try {
      const playing = video.play()
      beginStall()
      await playing
    } catch (error) {
      // Only "NotAllowedError" means that the sound isn't allowed. A failed stream is reported by `onerror`.
      if ((error as Error).name !== 'NotAllowedError' || video.muted) return
      video.muted = true
      onSilenced?.()
      void start()
    }
  }
  return {
    async play(url) {
      video.src = url
      void start()
    },
    setMuted(isMuted) {
      video.muted = isMuted
    },
    pause: () => video.pause(),
    resume: () => void start(),
    getSize: async () => size(),
    dispose() {
      endStall()
      video.onwaiting = null
      video.onerror = null
      video.removeAttribute('src')
      video.load() // Without this, the browser would go on loading the stream.
      video.remove()
    },
  }
}
