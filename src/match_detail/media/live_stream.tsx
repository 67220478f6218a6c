/*
 * Opens a player in its own `div` on mounting, plays the source there and disposes of the player
 * on unmounting. A rejected `play` and the player's `onFailed` raise the same failure count, which
 * drives the timed retries until `onPlaying` sets it back to 0. The first effect fills the
 * `player` ref that the later effects read, so it must stay above them.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import { type VideoPlayer, type VideoSize, videoPlayers } from '#/platform/video_player.ts'
import { useIsResting } from '#/ui/view_kit/visibility/use_is_resting.ts'
import styles from './vod_live_widget.module.css'

/** The pause before a failed stream is tried again. */
const retryPauseMs = 5000

interface Props {
  source: LiveItem
  isMuted: boolean
  onOpened: () => void
  onPlaying: (isPlaying: boolean) => void
  onSize: (size: VideoSize) => void
  /** Called if the video could only start without sound. */
  onSilenced: () => void
}

/** Plays one source of live video. Use the source's address as the `key`. */
export function LiveStream({ source, isMuted, ...listeners }: Props) {
  const container = useRef<HTMLDivElement>(null)
  const player = useRef<VideoPlayer>(undefined)
  const isResting = useIsResting()

  const tellOpened = useEffectEvent(listeners.onOpened)
  const tellPlaying = useEffectEvent(listeners.onPlaying)
  const tellSize = useEffectEvent(listeners.onSize)
  const tellSilenced = useEffectEvent(listeners.onSilenced)
  const [failures, setFailures] = useState(0)
  const fail = () => {
    tellPlaying(false)
    setFailures((count) => count + 1)
  }
  const play = useEffectEvent(() => void player.current!.play(source.url).catch(fail))
  const open = useEffectEvent(() => {
    const opened = videoPlayers.open({
      container: container.current!,
      headers: source.headers,
      onPlaying() {
        tellPlaying(true)
        setFailures(0)
      },
      onSize: (size) => tellSize(size),
      onSilenced: () => tellSilenced(),
      onFailed: fail,
    })
    opened.setMuted(isMuted)
    player.current = opened
    play()
    return () => {
      opened.dispose()
      player.current = undefined
      tellPlaying(false)
    }
  })

  useEffect(() => open(), [])
  useEffect(() => {
    // Each failure changes the count and so starts a new pause. Resting cancels a waiting retry,
    // and the whole 5000 ms start again when the rest ends.
    if (failures === 0 || isResting) return
    const retry = setTimeout(() => play(), retryPauseMs)
    return () => clearTimeout(retry)
  }, [failures, isResting])
  useEffect(() => void player.current!.setMuted(isMuted), [isMuted])
  useEffect(() => {
    if (!isResting) return
    player.current!.pause()
    // On unmounting, the cleanup of the first effect runs before this one and empties the ref. The
    // `?.` then keeps `resume` from reaching a disposed player.
    return () => player.current?.resume()
  }, [isResting])
  useEffect(() => {
    // The delay skips users who leave at once: they haven't opened the video.
    const timer = setTimeout(() => tellOpened())
    return () => clearTimeout(timer)
  }, [])

  return <div ref={container} className={styles.stream} />
}
