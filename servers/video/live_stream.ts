import { readFileSync } from 'node:fs'

interface Piece {
  readonly data: Buffer
  /** Where the times of the tracks stand in the data. Each has eight bytes and counts this many ticks a second. */
  readonly times: readonly { readonly offset: number; readonly ticks: number }[]
  /** The start in seconds from the beginning of the recording. */
  readonly start: number
}

/** The boxes in an MP4 file, or those inside another box. */
function* boxes(data: Buffer, from = 0, to = data.length) {
  for (let start = from; start < to; start += data.readUInt32BE(start)) {
    const end = start + data.readUInt32BE(start)
    yield { type: data.toString('latin1', start + 4, start + 8), start, content: start + 8, end }
  }
}

function find(data: Buffer, type: string, within?: { content: number; end: number }) {
  return [...boxes(data, within?.content, within?.end)].filter((box) => box.type === type)
}

/** A recording that repeats as an endless live stream (HLS). `scripts/draw_videos.mjs` made the recordings. */
export class LiveStream {
  /** The data that a player needs before the first piece. */
  readonly head: Buffer
  private readonly pieces: readonly Piece[]
  private readonly length: number
  private readonly since: number

  constructor(file: URL, now: number) {
    const data = readFileSync(file)
    const [movie] = find(data, 'moov')
    const ticks = find(data, 'trak', movie).map((track) => {
      const [media] = find(data, 'mdia', track)
      return data.readUInt32BE(find(data, 'mdhd', media)[0]!.content + 20)
    })
    const parts = find(data, 'moof')
    const pieces = parts.map((part, index): Piece => {
      const piece = data.subarray(part.start, parts[index + 1]?.start)
      const times = find(data, 'traf', part).map((track, number) => ({
        offset: find(data, 'tfdt', track)[0]!.content + 4 - part.start,
        ticks: ticks[number]!,
      }))
      const [first] = times
      return { data: piece, times, start: Number(piece.readBigUInt64BE(first!.offset)) / first!.ticks }
    })
    this.head = data.subarray(0, movie!.end)
    // The last piece is just what was left when the recording stopped.
    this.length = pieces.at(-1)!.start
    this.pieces = pieces.slice(0, -1)
    this.since = now - 20_000
  }

  /** The list of the stream's newest pieces. */
  playlist(now: number): string {
    const passed = (now - this.since) / 1000
    const rounds = Math.floor(passed / this.length)
    const place = this.pieces.findLastIndex(({ start }) => start <= passed % this.length)
    const newest = rounds * this.pieces.length + place - 1
    const numbers = [4, 3, 2, 1, 0].map((back) => newest - back)
    const lines = numbers.map((number) => `#EXTINF:${this.lasts(number).toFixed(3)},\n${number}.mp4`)
    return `#EXTM3U
#EXT-X-VERSION:7
#EXT-X-TARGETDURATION:3
#EXT-X-MEDIA-SEQUENCE:${numbers[0]}
#EXT-X-MAP:URI="head.mp4"
${lines.join('\n')}
`
  }

  /** A piece of the recording. Its times are moved on with each repetition. */
  piece(number: number): Buffer {
    const { data, times } = this.pieces[number % this.pieces.length]!
    const moved = Buffer.from(data)
    const earlier = Math.floor(number / this.pieces.length) * this.length
    for (const { offset, ticks } of times)
      moved.writeBigUInt64BE(data.readBigUInt64BE(offset) + BigInt(Math.round(earlier * ticks)), offset)
    return moved
  }

  private lasts(number: number): number {
    const place = number % this.pieces.length
    return (this.pieces[place + 1]?.start ?? this.length) - this.pieces[place]!.start
  }
}
