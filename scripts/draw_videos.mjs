// Makes the videos that the local servers send as live video: Chromium draws a match and records it.
import { writeFile } from 'node:fs/promises'
import { chromium } from '@playwright/test'
import { findChromium } from './chromium.mjs'

const seconds = 12

/** Runs in the browser. The last picture leads to the first, because the servers repeat the video. */
async function record({ width, height, seconds }) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d')
  const isUpright = height > width
  const [length, breadth] = isUpright ? [height, width] : [width, height]
  const disc = (x, y, radius, color) => {
    context.beginPath()
    context.arc(isUpright ? y : x, isUpright ? x : y, radius, 0, 7)
    context.fillStyle = color
    context.fill()
  }
  const draw = (time) => {
    const turn = (time / seconds) * 2 * Math.PI
    const wave = (times, shift) => Math.sin(turn * times + shift)
    context.fillStyle = '#2e7d32'
    context.fillRect(0, 0, width, height)
    context.fillStyle = '#388e3c'
    for (let stripe = 0; stripe < 8; stripe += 2)
      context.fillRect(
        isUpright ? 0 : (stripe * length) / 8,
        isUpright ? (stripe * length) / 8 : 0,
        isUpright ? width : length / 8,
        isUpright ? length / 8 : height,
      )
    context.strokeStyle = '#d6e8d6'
    context.lineWidth = 2
    context.strokeRect(6, 6, width - 12, height - 12)
    context.beginPath()
    context.arc(width / 2, height / 2, breadth / 6, 0, 7)
    context.stroke()
    const ball = [length * (0.5 + 0.36 * wave(2, 0)), breadth * (0.5 + 0.3 * wave(3, 1))]
    for (let player = 0; player < 20; player++) {
      const [line, place] = [Math.floor(player / 5), player % 5]
      const x =
        length * (0.2 + line * 0.2 + 0.08 * wave(1 + (player % 2), player)) + (ball[0] - length / 2) * 0.3
      const y = breadth * (0.14 + place * 0.18 + 0.05 * wave(2, player * 2))
      disc(x, y, breadth / 30, line % 2 ? '#f7f7f7' : '#e23f23')
    }
    disc(ball[0], ball[1], breadth / 50, '#ffe082')
  }

  // The sound of the crowd is noise that grows louder and softer.
  const audio = new AudioContext()
  const noise = audio.createBuffer(1, audio.sampleRate * seconds, audio.sampleRate)
  const samples = noise.getChannelData(0)
  let last = 0
  for (let index = 0; index < samples.length; index++) {
    last = last * 0.96 + (Math.random() - 0.5) * 0.1
    samples[index] = last * (1 + Math.sin((index / samples.length) * 4 * Math.PI) / 2)
  }
  const source = new AudioBufferSourceNode(audio, { buffer: noise, loop: true })
  const sound = audio.createMediaStreamDestination()
  source.connect(sound)
  source.start()

  draw(0)
  const stream = canvas.captureStream(15)
  for (const track of sound.stream.getAudioTracks()) stream.addTrack(track)
  const recorder = new MediaRecorder(stream, {
    mimeType: 'video/mp4;codecs=vp9,opus',
    videoBitsPerSecond: 120_000,
    audioBitsPerSecond: 16_000,
    // The servers send the video in pieces. Each piece has to begin with a complete picture.
    videoKeyFrameIntervalDuration: 2000,
  })
  const pieces = []
  recorder.ondataavailable = ({ data }) => pieces.push(data)
  const start = performance.now()
  const timer = setInterval(() => draw((performance.now() - start) / 1000), 1000 / 15)
  recorder.start(2000)
  await new Promise((resolve) => setTimeout(resolve, seconds * 1000 + 500))
  clearInterval(timer)
  const ended = new Promise((resolve) => (recorder.onstop = resolve))
  recorder.stop()
  await ended
  return [...new Uint8Array(await new Blob(pieces).arrayBuffer())]
}

const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--autoplay-policy=no-user-gesture-required'],
})
const page = await browser.newPage()
for (const [name, width, height] of [
  ['match', 320, 180],
  ['upright', 180, 320],
]) {
  const bytes = await page.evaluate(record, { width, height, seconds })
  await writeFile(`servers/video/${name}.mp4`, Uint8Array.from(bytes))
}
await browser.close()
