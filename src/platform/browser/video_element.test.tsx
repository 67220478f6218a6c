import { expect, onTestFinished, test, vi } from 'vitest'
import { openVideoElement } from '#/platform/browser/video_element.ts'

/** The address of a sound of ten seconds, in the WAV format with 8,000 samples of 8 bits per second. */
function soundUrl(): string {
  const samples = new Uint8Array(80_000).map((_, index) => 128 + 40 * Math.sin(index / 3))
  // The head of a WAV file: "RIFF", the length of the file, "WAVE", "fmt ", the format, "data" and the length of the
  // data.
  const head = Uint32Array.of(
    ...[0x46464952, 36 + samples.length, 0x45564157, 0x20746d66],
    ...[16, 0x10001, 8000, 8000, 0x80001],
    ...[0x61746164, samples.length],
  )
  return URL.createObjectURL(new Blob([head, samples], { type: 'audio/wav' }))
}

test('where a stream may not be heard it plays without sound and says so; one that fails says that', async () => {
  // Other tests have touched the page, so the browser allows sounds. A frame can still forbid them.
  const frame = document.createElement('iframe')
  frame.allow = "autoplay 'none'"
  document.body.append(frame)
  const listeners = { onPlaying: vi.fn(), onSilenced: vi.fn(), onFailed: vi.fn() }
  const player = openVideoElement({ container: frame.contentDocument!.body, ...listeners })
  onTestFinished(() => {
    player.dispose()
    frame.remove()
  })
  const video = frame.contentDocument!.querySelector('video')!
  void player.play(soundUrl())
  await expect.poll(() => listeners.onPlaying.mock.calls).toHaveLength(1)
  expect([video.muted, listeners.onSilenced.mock.calls.length]).toEqual([true, 1])

  player.pause()
  player.resume()
  await expect.poll(() => listeners.onPlaying.mock.calls).toHaveLength(2)

  void player.play('data:video/mp4,nothing')
  await expect.poll(() => listeners.onFailed.mock.calls).toHaveLength(1)
})

test('a stream that stands still has failed after a while, but not while it is paused', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const onFailed = vi.fn()
  const player = openVideoElement({ container: document.body, onFailed })
  onTestFinished(() => player.dispose())
  // This source never gets any data.
  const video = document.querySelector('video')!
  const play = async () => {
    void player.play(URL.createObjectURL(new MediaSource()))
    await expect.poll(() => video.paused).toBe(false)
  }
  await play()
  vi.advanceTimersByTime(10_000)
  expect(onFailed).toHaveBeenCalledOnce()

  await play()
  player.pause()
  await new Promise((resolve) => video.addEventListener('pause', resolve))
  vi.advanceTimersByTime(10_000)
  expect(onFailed).toHaveBeenCalledOnce()
})
