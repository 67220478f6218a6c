import type { VideoPlayer, VideoPlayerOptions } from '#/platform/video_player.ts'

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
  video.onplaying = () => onPlaying?.()
  video.onerror = () => onFailed?.()
  container.append(video)

  async function start() {
    try {
      await video.play()
    } catch (error) {
      // Any other refusal is of a stream that failed, which is told by itself, or was given up while it loaded.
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
      video.onerror = null
      video.removeAttribute('src')
      video.load() // Without this the browser goes on receiving the stream.
      video.remove()
    },
  }
}
