import { sound } from '#/platform/sound.ts'

/** One stroke of a tone. Strokes may overlap. */
export interface Stroke {
  /** Seconds from the start of the tone. */
  readonly at: number
  /** Seconds until it has faded away. */
  readonly length: number
  readonly hertz: number
  /** How loud the fundamental and its overtones are. */
  readonly overtones: readonly number[]
}

const samplesPerSecond = 22_050
const attackSeconds = 0.006

/** A short sound that is computed instead of loaded, because no audio file would be as small. */
export class Tone {
  private readonly strokes: readonly Stroke[]
  private url: string | undefined

  constructor(...strokes: readonly Stroke[]) {
    this.strokes = strokes
  }

  /** Plays the sound. The phone may refuse this, for example before the user has first touched the screen. */
  play(): void {
    this.url ??= URL.createObjectURL(toWave(draw(this.strokes)))
    sound.play(this.url).catch((error) => console.warn('A sound was refused:', error))
  }
}

function draw(strokes: readonly Stroke[]): Float32Array {
  const end = Math.max(...strokes.map(({ at, length }) => at + length))
  const samples = new Float32Array(Math.ceil(end * samplesPerSecond))
  for (const { at, length, hertz, overtones } of strokes) {
    const first = Math.round(at * samplesPerSecond)
    for (let index = 0; index < length * samplesPerSecond && first + index < samples.length; index++) {
      const time = index / samplesPerSecond
      const fade = Math.min(time / attackSeconds, 1) * (1 - time / length) ** 3
      overtones.forEach((loudness, overtone) => {
        samples[first + index]! += fade * loudness * Math.sin(2 * Math.PI * hertz * (overtone + 1) * time)
      })
    }
  }
  return samples
}

/** Converts the samples to a WAVE file, mono with 16 bits. */
function toWave(samples: Float32Array): Blob {
  const shorts = Int16Array.from(samples, (sample) => Math.max(-1, Math.min(1, sample)) * 0x7fff)
  const format = [
    new Uint16Array([1, 1]),
    new Uint32Array([samplesPerSecond, samplesPerSecond * shorts.BYTES_PER_ELEMENT]),
    new Uint16Array([shorts.BYTES_PER_ELEMENT, 16]),
  ]
  const formatLength = new Uint32Array([16])
  const dataLength = new Uint32Array([shorts.byteLength])
  const restLength = new Uint32Array([36 + shorts.byteLength])
  return new Blob(['RIFF', restLength, 'WAVE', 'fmt ', formatLength, ...format, 'data', dataLength, shorts], {
    type: 'audio/wav',
  })
}
