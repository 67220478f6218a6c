import type { VideoPlayer, VideoPlayerOptions } from '#/platform/video_player.ts'

export function openVideoElement({
  container,
  isLooping = false,
  onSize,
  onPlaying,
}: VideoPlayerOptions): VideoPlayer {
  const video = document.createElement('video')
  video.style.cssText = 'display: block; width: 100%; height: 100%; object-fit: contain'
  video.loop = isLooping
  video.playsInline = true
  const size = () => (video.videoWidth ? { width: video.videoWidth, height: video.videoHeight } : undefined)
  video.onresize = () => {
    const now = size()
    if (now) onSize?.(now)
  }
  video.onplaying = () => onPlaying?.()
  container.append(video)
  return {
    async play(url) {
      video.src = url
      // A stream that can't be played, or was given up while it loaded, just never reports that it plays.
      void video.play().catch(() => {})
    },
    setMuted(isMuted) {
      video.muted = isMuted
    },
    pause: () => video.pause(),
    getSize: async () => size(),
    dispose() {
      video.removeAttribute('src')
      video.load() // Without this the browser goes on receiving the stream.
      video.remove()
    },
  }
}
