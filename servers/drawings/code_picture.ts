import { png } from './png.ts'

/** The characters as seven rows of five points. Each row is one digit to the base 32. */
const glyphs: Readonly<Record<string, string>> = {
  2: 'eh168gv',
  3: 'u11e11u',
  4: '26aiv22',
  5: 'vgu11he',
  6: '68guhhe',
  7: 'v124888',
  8: 'ehhehhe',
  9: 'ehhf12c',
  A: 'ehhvhhh',
  C: 'ehggghe',
  E: 'vgguggv',
  F: 'vgguggg',
  H: 'hhhvhhh',
  K: 'hikokih',
  L: 'ggggggv',
  P: 'uhhuggg',
  T: 'v444444',
  X: 'hha4ahh',
}

export const codeCharacters = Object.keys(glyphs)

const [width, height, point] = [95, 36, 3]

/** A picture with four characters on a waving line, with specks. */
export function codePicture(code: string): Uint8Array {
  const isInked = (x: number, y: number) => {
    const place = Math.floor((x - 8) / 21)
    const column = Math.floor((x - 8 - place * 21) / point)
    const row = Math.floor((y - 7 - Math.round(3 * Math.sin(x / 9))) / point)
    const glyph = glyphs[code[place] ?? '']
    return (
      glyph && column < 5 && row >= 0 && row < 7 && (Number.parseInt(glyph[row]!, 32) >> (4 - column)) & 1
    )
  }
  return png(width, height, (x, y) => {
    if (isInked(x, y)) return [40, 70 + x, 150]
    return (x * 37 + y * 91) % 61 === 0 ? [170, 170, 190] : [238, 240, 245]
  })
}
