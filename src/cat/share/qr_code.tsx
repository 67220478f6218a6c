import { encodeQR } from 'qr'

/** In pixels. */
const shownSize = 45
/** The thinnest border that the library can draw. It is cut off, so that the code fills the whole size. */
const borderWidth = 1

/** A code for the cameras of phones. It must be placed on white. */
export function QrCode({ text }: { text: string }) {
  const modules = encodeQR(text, 'raw', { ecc: 'high', encoding: 'byte', border: borderWidth })
  const size = modules.length - 2 * borderWidth
  const dark = modules.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])))
  return (
    <svg
      width={shownSize}
      height={shownSize}
      viewBox={`${borderWidth} ${borderWidth} ${size} ${size}`}
      shapeRendering="crispEdges"
      aria-hidden="true"
    >
      <path d={dark.join('')} />
    </svg>
  )
}
