import type { CSSProperties } from 'react'

/** The styles that a text may set. None of them can leave the text's own place or load anything. */
const harmless = [
  'fontStyle',
  'fontWeight',
  'textAlign',
  'textDecoration',
  'textIndent',
  'verticalAlign',
  'width',
] as const

const biggestFont = '32px'
const fontSizes = ['x-small', 'small', 'medium', 'large', 'x-large', 'xx-large', 'xxx-large']

/** Old HTML has its styles in attributes. This turns them into CSS. */
const styleOfAttributes = ({ color, size, align, bgcolor }: Record<string, string>): CSSProperties => ({
  color,
  fontSize: fontSizes[Number(size) - 1],
  textAlign: align as CSSProperties['textAlign'],
  backgroundColor: bgcolor,
})

/**
 * The author has chosen the colour for a white page. In dark mode, `darkLightness` makes texts lighter or backgrounds
 * darker, so that the text stays readable.
 */
function inBothModes(colour: string, darkLightness: string): string {
  const value = `light-dark(${colour}, oklch(from ${colour} ${darkLightness} c h))`
  return CSS.supports('color', value) ? value : colour
}

function cappedSize(size: string): string {
  const value = `min(${size}, ${biggestFont})`
  return CSS.supports('font-size', value) ? value : size
}

export function harmlessStyle(attributes: Record<string, string>, style: CSSProperties = {}): CSSProperties {
  const wanted = { ...styleOfAttributes(attributes), ...style }
  const { color, fontSize, background, backgroundColor = background } = wanted
  const result: CSSProperties = Object.fromEntries(harmless.map((name) => [name, wanted[name]]))
  if (color) result.color = inBothModes(color, 'max(l, 0.75)')
  if (backgroundColor) result.backgroundColor = inBothModes(`${backgroundColor}`, 'min(l, 0.35)')
  if (fontSize) result.fontSize = cappedSize(`${fontSize}`)
  return result
}
